import type { GameFields } from "@/core/sport/GameModel";

const notStartedStates = new Set(["notstarted", "set0"]);

/** Whether the backend says that the game has yet to begin. */
export const isNotStartedSet = ({ info }: GameFields): boolean =>
  notStartedStates.has(info.currentGameState);

/**
 * Whether the game hasn't started, by the backend's state or by its start time. For live games, the
 * start time doesn't count: many begin early, and phones' clocks may be slow.
 */
export const isGameNotStarted = (game: GameFields): boolean =>
  isNotStartedSet(game) || (!game.isLive && game.startTs * 1000 >= Date.now());
