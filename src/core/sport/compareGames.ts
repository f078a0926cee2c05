import type { GameFields, GamePlace } from "./GameModel";

/**
 * The fields that decide a game's position in a list. The game's card reads all others from `GameModel`.
 */
export type ListedGame = Pick<GameFields, "id" | "type" | "startTs" | keyof GamePlace>;

/**
 * The `type` of upcoming games that come first in their competition, sorted by id. All other games,
 * upcoming (2) or live (1), are sorted by start time.
 */
const unsorted = 0;

/** The order of every game list. It ends with the id, so two games never change places by chance. */
export function compareGames(a: ListedGame, b: ListedGame): number {
  return (
    a.sport.order - b.sport.order ||
    a.region.order - b.region.order ||
    a.competition.order - b.competition.order ||
    startOf(a) - startOf(b) ||
    a.id - b.id
  );
}

const startOf = ({ type, startTs }: ListedGame) => (type === unsorted ? 0 : startTs);
