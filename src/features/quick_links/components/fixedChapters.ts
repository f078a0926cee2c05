/*
 * Describes buttons whose presence depends on the site's or the build's configuration. Each kind
 * pairs a check, `isShown`, with an `open` that leads to one page. The checks read the
 * configuration when they are called, not when the module loads, so a configuration set later
 * still counts.
 */
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import { openLoyaltyPage } from "@/core/navigation/pageOpeners";
import type { ChapterKind } from "./ChapterKind";

// The buttons that the app itself adds.

const features = () => siteConfig().features;
/**
 * A function rather than a constant, for the same reason as `features`.
 */
const bettingModes = () => siteConfig().bettingOptions.bettingModes;

export const multipleOfTheDayChapter: ChapterKind = {
  title: "TOP.MULTIPLE_OF_THE_DAY_BUTTON",
  icon: "betBuilder",
  type: "multiple_of_the_day",
  // `linkChapters` uses this kind too, so a change here also affects menu links to the multiple of
  // the day.
  isShown: () => bettingModes().predefinedMultiplesEnabled.enabled,
  open: ({ title }) => openPage("PredefinedMultiplesPage", { title }),
};

export const dudBuilderChapter: ChapterKind = {
  title: "DUD_BUILDER.PAGE_TITLE",
  icon: "betBuilder",
  type: "dud_builder",
  // A kind with its own `isShown` loses the usual limit to real-money builds, so this one has to
  // repeat it.
  isShown: () => buildSettings.realMoneyGamingEnabled && bettingModes().dudBuilder.enabled,
  open: ({ place }) => openPage("DudBuilderGamesPage", { place }),
};

export const swipeCardsChapter: ChapterKind = {
  title: "TINDER.TITLE",
  icon: "like",
  type: "betting_tinder",
  isShown: () => features().tinder,
  open: ({ place }) => openPage("SwipeCardsPage", { place }),
};

export const olympicsChapter: ChapterKind = {
  title: "OLYMPICS.BUTTON.TITLE",
  icon: "medal",
  type: "olympics",
  isShown: () => features().olympics,
  open: () => openPage("OlympicsGamesPage"),
};

export const loyaltyChapter: ChapterKind = {
  title: "TOP.BUTTON.LOYALTY_PROGRAM",
  icon: "crown",
  type: "advanced_loyalty",
  isShown: () => features().bonuses.loyaltyProgram.version.new,
  isForPlayers: true,
  // Runs through `requireLogin`, because the kind is for players.
  open: ({ place }) => openLoyaltyPage(place),
};

export const bonusPieChapter: ChapterKind = {
  title: "TOP.BUTTON.BONUS_PIE",
  icon: "gift",
  type: "bonus_pie",
  isShown: () => features().bonuses.nftVimbo.enabled,
  isForPlayers: true,
  open: ({ place }) => openPage("NftRewardsPage", { place }),
};

export const investBookChapter: ChapterKind = {
  title: "LEFT_DRAWER.INVEST_BOOK.TITLE",
  icon: "statistics",
  type: "invest_book",
  isShown: () => features().investBook,
  open: () => openPage("InvestBookPage"),
};
