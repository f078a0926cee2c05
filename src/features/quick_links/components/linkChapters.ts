/*
 * Recognises menu links by a part of their address and gives them a title, an icon and a way to
 * open. `findChapter` passes the address in lower case, so the parts have to be in lower case as
 * well. Order matters: "/en/blog/vip" contains both "blog" and "/vip", and becomes the blog
 * because that entry stands first. The pattern for the competition refuses a further digit, so
 * "competition/18550" isn't taken for 1855.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { handleAppLink } from "@/core/links/handleAppLink";
import { openMiniGame } from "@/core/links/openMiniGame";
import { openUrl } from "@/core/links/openUrl";
import { openWebPage } from "@/core/links/openWebPage";
import { openPage } from "@/core/navigation/openPage";
import type { MiniGame } from "@/core/navigation/pages";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { always, type ChapterKind, type ChapterTap } from "./ChapterKind";
import { multipleOfTheDayChapter } from "./fixedChapters";
import { promotionsChapter } from "./productChapters";

type Open = ChapterKind["open"];
/**
 * The two optional rules of a kind. Without `isShown`, a button appears only in builds with real
 * money; without `isForPlayers`, it opens without a login check.
 */
type Rest = Pick<ChapterKind, "isShown" | "isForPlayers">;

/**
 * The value is the address as the menu gave it: only the lookup uses the copy in lower case.
 */
const inBrowser: Open = ({ value }) => openUrl(value);
const asLink: Open = ({ value }) => handleAppLink(value);
/**
 * Takes the game first and returns the opener, so that the table can name a game without writing a
 * function for each.
 */
const asMiniGame =
  (game: MiniGame): Open =>
  ({ title }) =>
    openMiniGame(game, title);

/**
 * An omitted `rest` spreads to nothing, which leaves both rules at their defaults.
 */
const link = (
  icon: IconName,
  title: string,
  type: string,
  open: (tap: ChapterTap) => void,
  rest?: Rest,
): ChapterKind => ({ icon, title, type, open, ...rest });

const forPlayers = { isForPlayers: true };

/** The buttons for links, by a part of the address. The first match counts. */
export const linkChapters: readonly (readonly [part: string | RegExp, kind: ChapterKind])[] = [
  [
    "to-kestrom",
    link(
      "coins",
      "GAMES.GAMES_CHAPTERS.CRYPTO_KESTROM",
      "crypto_kestrom",
      asMiniGame("cryptoKestrom"),
    ),
  ],
  ["/casino/fendaris/", link("flash", "FENDARIS.TITLE_BUTTON", "fendaris", asMiniGame("fendaris"))],
  [
    /competition\/1855(?!\d)/,
    link("football", "FAVORITES.TOP.DUD_ON_LEAGUE", "dud_on_league", asLink, {
      // While this is off, the item has no button at all: the search has already settled on this
      // kind and doesn't go on to the general link.
      isShown: () => siteConfig().features.euro2024,
    }),
  ],
  [
    "blog",
    link(
      "news",
      "GAMES.GAMES_CHAPTERS.BLOG",
      "blog",
      ({ title }) => openPage("BlogPage", { title }),
      forPlayers,
    ),
  ],
  [
    "brenwick-games",
    link("casino", "GAMES.GAMES_CHAPTERS.CASINOS", "bren_wick_games_button", inBrowser, forPlayers),
  ],
  [
    "brenwick-rxf",
    link("video", "GAMES.GAMES_CHAPTERS.RXF", "bren_wick_rxf_button", inBrowser, {
      isShown: always,
    }),
  ],
  ["/promotions", promotionsChapter],
  ["pavlet", link("jackpot", "PAVLET.TITLE", "pavlet", asMiniGame("pavlet"), forPlayers)],
  ["nuvik.yarvholm", link("globe", "TOP.NUVIK_BUTTON", "nuvik", inBrowser)],
  [
    "/blockchain-games",
    link("coins", "TOP.BLOCKCHAIN_GAMES_BUTTON", "blockchain_games", inBrowser),
  ],
  ["/stake-kzq", link("percent", "TOP.STAKE_KZQ_BUTTON", "stake_kzq_button", inBrowser)],
  [
    "/advent-app",
    link(
      "gift",
      "GAMES.GAMES_CHAPTERS.ADVENT_APP",
      "bren_wick_advent_app_button",
      ({ value, title }) => openWebPage(value, title),
      forPlayers,
    ),
  ],
  [
    "/trebuchet",
    link("target", "TOP.TREBUCHET_BUTTON", "trebuchet_button", asMiniGame("trebuchet"), forPlayers),
  ],
  ["/vip", link("crown", "TOP.VIP_BUTTON", "vip_button", asLink)],
  ["/25-ani", link("results", "TOP.CLASAMENT_BUTTON", "clasament", asLink)],
  ["pruvotv", link("monitor", "TOP.PRUVO_TV_BUTTON", "pruvo_tv", asLink)],
  ["the-masters", link("medal", "TOP.THE_MASTERS_BUTTON", "the_masters_button", asLink)],
  [
    "boosted-odds",
    link(
      "boost",
      "SPORT.PRE_MATCH.HIGHLIGHTS.BOOSTED_ODDS.TITLE",
      "boosted_odds",
      ({ place }) => openPage("BoostedOddsPage", { place }),
      {
        // The same switch as for `multipleOfTheDayChapter`, so both buttons come and go together.
        isShown: () => siteConfig().bettingOptions.bettingModes.predefinedMultiplesEnabled.enabled,
      },
    ),
  ],
  ["multiple-of-the-day", multipleOfTheDayChapter],
];
