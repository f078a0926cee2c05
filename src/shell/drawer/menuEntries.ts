/*
 * Describes the drawer's menu as data: three ordered lists of entries, each with its look, its
 * target and, where needed, a condition and a badge. Conditions and targets that depend on
 * settings or brand values are functions, so these are read when the menu is drawn or tapped, not
 * when the module loads. The player's state reaches the conditions through `MenuContext`, while
 * they look up the site's settings themselves. Badge functions call hooks and may therefore run
 * only while a component renders.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { frameValues } from "@/core/brand/frameValues";
import { webValues } from "@/core/brand/webValues";
import { siteConfig } from "@/core/config/siteConfig";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { openPage } from "@/core/navigation/openPage";
import {
  openHelpPage,
  openLoyaltyPage,
  openPromotionsPage,
  openSaferGamblingPage,
  openSportTournamentsPage,
} from "@/core/navigation/pageOpeners";
import type { PageArguments, PageName } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { MessagesController } from "@/features/account/messages/MessagesController";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
import { BonusesController } from "@/features/rewards/BonusesController";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { openStatistics } from "./openStatistics";

/** The conditions, apart from the site's settings, on which menu entries are shown. */
export interface MenuContext {
  readonly isLoggedIn: boolean;
  readonly isChildSession: boolean;
  readonly isBonusAllowed: boolean;
  /** The content editors have opened the loyalty shop. */
  readonly hasExchangeShop: boolean;
}

/**
 * Maps each page name to itself if its arguments may be `undefined`, and to `never` otherwise.
 * Indexing with `[PageName]` joins the results into a union, from which `never` vanishes. So a
 * page that needs arguments can't be given as a bare name in `opens`; it needs a function that
 * supplies them.
 */
type PlainPage = {
  [Name in PageName]: undefined extends PageArguments<Name> ? Name : never;
}[PageName];

export interface MenuEntry {
  /** A text key. */
  readonly title: string;
  readonly icon: IconName;
  /** The entry's name in analytics; some entries aren't counted. */
  readonly category?: string;
  /** The page that a tap opens, or a function that it calls. */
  readonly opens: PlainPage | (() => void);
  /**
   * Runs on each render of the group, so it should stay cheap and free of side effects.
   */
  readonly isShown?: (context: MenuContext) => boolean;
  /** How many things the player hasn't seen there yet. */
  readonly useBadge?: () => number;
  /** The entry has no test id: tests find it by its translated title. */
  readonly isFoundByText?: true;
}

/**
 * Handed to the openers that take a place, so they learn that the visit began in this menu.
 */
const place = "left_drawer";
/**
 * A function rather than a constant: a constant would read the configuration once, while the
 * module loads, and keep that value.
 */
const features = () => siteConfig().features;
const loyalty = () => features().bonuses.loyaltyProgram;

/** Entries about the player's account. */
export const playerEntries: readonly MenuEntry[] = [
  {
    title: "LEFT_DRAWER.PROFILE",
    icon: "user",
    category: "profile",
    opens: "UserPage",
    isShown: ({ isChildSession }) => !isChildSession,
  },
  {
    title: "LEFT_DRAWER.MY_BONUSES",
    isFoundByText: true,
    icon: "gift",
    category: "bonuses",
    opens: "BonusesPage",
    isShown: ({ isBonusAllowed }) => isBonusAllowed,
    // Selects just the count, which is all that the row needs from the controller.
    useBadge: () => useController(BonusesController, ({ count }) => count),
  },
  {
    title: "LEFT_DRAWER.LOYALTY_PROGRAM",
    isFoundByText: true,
    icon: "crown",
    category: "loyalty",
    opens: () => openLoyaltyPage(place),
    // All three must hold: the player may have bonuses, the partner uses the program, and the site
    // has it enabled. The check of the player comes first, so the configuration isn't read for
    // those without bonuses.
    isShown: ({ isBonusAllowed }) =>
      isBonusAllowed && partnerConfig().isUsingLoyaltyProgram && loyalty().enabled,
  },
  {
    title: "LOYALTY_PROGRAM.APP_BAR.MARKET_PLACE",
    isFoundByText: true,
    icon: "tag",
    category: "loyalty_shop",
    // Needs a function because the page is given an argument, `place`.
    opens: () => openPage("LoyaltyMarketplacePage", { place }),
    // The editors' switch and the site's own must both be on. Unlike the entry above, this one
    // doesn't ask for `isBonusAllowed`.
    isShown: ({ hasExchangeShop }) => hasExchangeShop && loyalty().exchangeButton,
  },
  {
    title: "BONUS_JOURNEY.TITLE_UA",
    icon: "boost",
    category: "bonus_journey",
    opens: "BonusJourneyPage",
    isShown: () => features().bonusJourney,
  },
  { title: "LEFT_DRAWER.WALLET", icon: "wallet", category: "wallet", opens: "WalletPage" },
  { title: "LEFT_DRAWER.MY_BETS", icon: "receipt", category: "bets", opens: openMyBetsPage },
  {
    title: "LEFT_DRAWER.STAKE_AND_EARN",
    icon: "coins",
    category: "stake_and_earn",
    opens: "StakingPage",
    isShown: () => features().stakeAndEarn,
  },
  {
    title: "LEFT_DRAWER.MY_MESSAGES",
    isFoundByText: true,
    icon: "mail",
    category: "messages",
    opens: "MessagesPage",
    useBadge: () => useController(MessagesController, ({ unreadCount }) => unreadCount),
  },
  {
    title: "WHATS_NEW_NOTIFICATIONS.TITLE",
    isFoundByText: true,
    icon: "news",
    category: "whats_new_notifications",
    opens: "WhatsNewPage",
    isShown: () => siteConfig().cms.whatsNewNotifications,
    // The badge is the length of the controller's list, so it drops when items leave that list.
    useBadge: () => useController(WhatsNewController, ({ items }) => items.length),
  },
];

/** Entries about games, results, tournaments and promotions. */
export const gameEntries: readonly MenuEntry[] = [
  {
    title: "LEFT_DRAWER.INVEST_BOOK.TITLE",
    icon: "statistics",
    opens: "InvestBookPage",
    // This entry has no `category`, so a tap on it opens the page without being logged.
    isShown: () => features().investBook,
  },
  {
    title: "LEFT_DRAWER.TOURNAMENTS",
    icon: "trophy",
    category: "tournaments",
    opens: () => openSportTournamentsPage(place),
    // The site must offer tournaments and the brand must want them in the menu; either can hide
    // the entry.
    isShown: () => features().tournaments && frameValues.hasTournamentsInMenu,
  },
  {
    title: "LEFT_DRAWER.LIVE_CALENDAR",
    icon: "calendar",
    category: "live_calendar",
    opens: "LiveCalendarPage",
  },
  {
    title: "LEFT_DRAWER.RESULTS_MATCHES",
    icon: "results",
    category: "results",
    opens: "ResultsMatchesPage",
  },
  {
    title: "STATISTIC.TITLE",
    isFoundByText: true,
    icon: "statistics",
    category: "statistics",
    opens: openStatistics,
    isShown: () => features().statistics.options.leftMenu && frameValues.hasStatisticsInMenu,
  },
  {
    title: "LEFT_DRAWER.MY_FAVORITE_TEAM",
    isFoundByText: true,
    icon: "star",
    opens: () => openPage("MyTeamsGamesPage", { place }),
    isShown: ({ isLoggedIn }) => {
      const { enabled, options } = features().favoriteTeam;
      // A guest never sees this entry. For players the feature must be on as a whole, and its
      // option for the left menu as well.
      return isLoggedIn && enabled && options.leftMenu;
    },
  },
  {
    title: "LEFT_DRAWER.PROMOTIONS",
    icon: "promotions",
    category: "promotions",
    // The brand's value is read at the tap. Where it is off, the opener gets `undefined` instead
    // of a section.
    opens: () => openPromotionsPage(frameValues.opensPopularPromotions ? "popular" : undefined),
  },
];

/** Entries about the site, below the one for the settings. */
export const helpEntries: readonly MenuEntry[] = [
  {
    title: "LEFT_DRAWER.INFORMATION",
    icon: "info",
    category: "information",
    opens: "InformationChaptersPage",
  },
  {
    title: "LEFT_DRAWER.BLOG",
    icon: "news",
    category: "blog",
    opens: "BlogPage",
    // Depends on the brand's values alone, not on the site's settings or the player.
    isShown: () => webValues.hasBlog,
  },
  {
    title: "LEFT_DRAWER.SAFER_GAMBLING",
    icon: "shield",
    category: "safer_gambling",
    opens: openSaferGamblingPage,
    isShown: () => frameValues.hasSaferGamblingInMenu,
  },
  { title: "LEFT_DRAWER.HELP", icon: "help", category: "help", opens: openHelpPage },
];
