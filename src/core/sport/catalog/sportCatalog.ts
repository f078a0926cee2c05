/*
 * Joins the rows of `sportRows` with the id lists and picture tables below into one `SportInfo`
 * per row. This happens once, on loading, and keeps the order of the rows, which thereby decides
 * the order of lists.
 */
import type { SportInfo } from "./SportInfo";
import { sportRows } from "./sportRows";

const withVisualAndAnimation = [1, 2, 3, 4, 5, 6, 11, 19, 22, 29, 36, 269];
/**
 * -1 and 37 have a pitch but no animation; 42 and 75 are the reverse.
 */
const withVisual = new Set([-1, 37, ...withVisualAndAnimation]);
const withAnimation = new Set([42, 75, ...withVisualAndAnimation]);

const topGamesImages: Readonly<Record<number, string>> = {
  1: "football.png",
  2: "ice_hockey.png",
  3: "basketball.png",
  4: "tennis.png",
  5: "volleyball.png",
  6: "american_football.png",
  9: "badminton.png",
  11: "baseball.png",
  29: "Handball.png",
  41: "table_tennis.png",
  44: "mma.png",
  75: "CStrike.png",
  76: "dota2.png",
};

/**
 * A sport listed here gets five variants, so 1 needs the files football_1.png to football_5.png.
 */
const swipeCardImages: Readonly<Record<number, string>> = {
  1: "football.png",
  3: "basketball.png",
  4: "tennis.png",
};

/**
 * Without a file the result stays undefined, so callers can test for a missing picture.
 */
const pathOf = (folder: string, file: string | undefined) =>
  file && `assets/images/${folder}/${file}`;

/** Every sport, in the order of lists. */
export const sportCatalog: readonly SportInfo[] = sportRows.map(([id, icon, word, alias]) => ({
  id,
  name: word ? `LIVE_SPORT_TABS.${word}` : "",
  alias,
  icon,
  hasLiveVisual: withVisual.has(id),
  hasLiveAnimation: withAnimation.has(id),
  topGamesImage: pathOf("top_games", topGamesImages[id]),
  swipeCardImage: pathOf("tinder_cards", swipeCardImages[id]),
  swipeCardVariants: swipeCardImages[id] ? 5 : 0,
}));
