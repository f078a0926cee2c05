/*
 * Holds the buttons for casino games that have a title and an icon of their own. Most entries come
 * from `game`, which opens the game for money; the rest replace `open` with a page, a link or a
 * web address. `findChapter` looks ids up by exact match, so "806666" finds its entry but "806666
 * " with a space gets the general casino button.
 */
import { handleAppLink } from "@/core/links/handleAppLink";
import { openBeloteLink } from "@/core/links/openBeloteLink";
import { openGameForMoney } from "@/core/links/openGameForMoney";
import { openUrl } from "@/core/links/openUrl";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { always, type ChapterKind } from "./ChapterKind";

const game = (icon: IconName, title: string, type: string): ChapterKind => ({
  title,
  icon,
  type,
  // The tap's title is undefined if the menu gave none or an empty one; the game then opens under
  // the translated title of its button.
  open: (tap) => openGameForMoney(tap.value, tap.place, tap.title ?? translate(title)),
});

/** The buttons for single casino games, by the ids of these. */
export const gameChapters: Readonly<Record<string, ChapterKind>> = {
  10: { ...game("cards", "GAMES.GAMES_CHAPTERS.BELOTE", "belote"), open: openBeloteLink },
  11: game("dice", "GAMES.BACK_GAMMON_BUTTON", "backgammon"),
  525: {
    title: "TOP.PREDICTOR_BUTTON",
    icon: "eye",
    type: "predictor_button",
    isForPlayers: true,
    open: ({ title }) => openPage("PredictorPage", { title }),
  },
  666: game("crown", "TOP.VIMBO_BUTTON", "vimbo_button"),
  3070: game("lock", "GAMES.RIVOLO_SAFE", "rivolo_safe_button"),
  3606: game("plane", "TOP.AVIATRIX_BUTTON", "aviatrix"),
  112000: { ...game("lottery", "GAMES.GAMES_CHAPTERS.LOTO", "loto"), isShown: always },
  806666: game("plane", "TOP.AVIATOR_BUTTON", "aviator"),
  3305098: game("lottery", "TOP.BINGO_LOBBY_BUTTON", "bingo_lobby"),
  4002308: game("monitor", "TOP.TV_DUD_BUTTON", "tv_dud_button"),
  10412176: game("snooker", "GAMES.POOL_MASTERS_BUTTON", "pool_masters_button"),
  31089221: {
    title: "GAMES.COLOR_GAME_BUTTON",
    icon: "dice",
    type: "color_game",
    open: () => {
      // The address is built on each tap. If there is none, the tap opens nothing.
      const page = partnerUrl("/en/casino/game-view/31089221/color-game");
      if (page) openUrl(page.href);
    },
  },
  33060319: {
    title: "",
    icon: "medal",
    type: "champions_challenge",
    // Encoding keeps the title within one part of the path: "A/B" becomes "A%2FB" instead of
    // adding a segment. With no title, the link ends in a slash.
    open: ({ value, title = "" }) =>
      handleAppLink(`casino/game/${value}/${encodeURIComponent(title)}`),
  },
  33060327: game("flame", "TOP.BLAST_BUTTON", "blast"),
  33060328: game("boost", "TOP.CRASH_BUTTON", "crash"),
  400043028: game("boost", "TOP.SPACEMAN_BUTTON", "spaceman_button"),
};
