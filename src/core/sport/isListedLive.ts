import type { ListedGame } from "./compareGames";

const live = 1;

/** Whether the game is listed as live. Its score may still be missing. */
export const isListedLive = ({ type }: Pick<ListedGame, "type">): boolean => type === live;
