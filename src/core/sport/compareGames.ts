import type { GameFields, GamePlace } from "./GameModel";

/** The fields that decide a game's position in a list. Its card reads the rest. */
export type ListedGame = Pick<GameFields, "id" | "type" | "startTs" | keyof GamePlace>;

/**
 * Upcoming games have type 0 or 2. Those of type 0 come first, sorted by id. All others are sorted by
 * start time, and keep their position when they go live.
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
