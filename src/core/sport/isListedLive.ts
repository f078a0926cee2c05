import type { ListedGame } from "./compareGames";

const live = 1;

/** Whether the game is among the live ones. How it stands may come later. */
export const isListedLive = ({ type }: Pick<ListedGame, "type">): boolean => type === live;
