import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { ListedGame } from "@/core/sport/compareGames";
import { isListedLive } from "@/core/sport/isListedLive";
import { type Folding, isOpen } from "../lists/Folding";

interface HeaderRow {
  readonly type: "sport" | "competition" | "day";
  readonly key: string;
  /** The first game of the group, from which the header reads its competition or day. */
  readonly first: ListedGame;
  readonly gamesCount: number;
  /** `undefined` if groups can't be collapsed. */
  readonly isOpen?: boolean;
}

export type GameListRow =
  | HeaderRow
  | {
      readonly type: "game";
      readonly key: string;
      readonly gameId: number;
      readonly isLive: boolean;
    };

/** Adds a header for each competition. Groups and games keep the order of the list. */
export const groupByCompetition = (games: readonly ListedGame[], folding?: Folding) =>
  toRows("competition", games, ({ competition }) => competition.id, folding);

/** Adds headers for sports, and within them for competitions. */
export const groupBySport = (games: readonly ListedGame[]): readonly GameListRow[] =>
  toRows("sport", games, ({ sport }) => sport.id).flatMap((row) =>
    row.type === "game"
      ? []
      : [row, ...groupByCompetition(games.filter(({ sport }) => sport.id === row.first.sport.id))],
  );

/** Without headers, for lists whose cards show their competition. */
export const listGames = (games: readonly ListedGame[]): readonly GameListRow[] =>
  games.map(toGameRow);

/** Adds a header for each day. */
export const groupGamesByDay = (games: readonly ListedGame[]) =>
  toRows("day", games, ({ startTs }) => formatEpochSeconds(startTs, "yearMonthDay"));

function toRows(
  type: HeaderRow["type"],
  games: readonly ListedGame[],
  keyOf: (game: ListedGame) => number | string,
  folding?: Folding,
): readonly GameListRow[] {
  const groups = new Map<number | string, ListedGame[]>();
  for (const game of games) {
    const key = keyOf(game);
    const known = groups.get(key);
    if (known) known.push(game);
    else groups.set(key, [game]);
  }
  return [...groups].flatMap(([key, group]): GameListRow[] => {
    const first = group[0] as ListedGame;
    const isGroupOpen = !folding || isOpen(folding, key);
    const header = { first, gamesCount: group.length, isOpen: folding && isGroupOpen };
    const rows = isGroupOpen ? group.map(toGameRow) : [];
    return [{ type, key: `${type}${key}`, ...header }, ...rows];
  });
}

const toGameRow = (game: ListedGame) => ({
  type: "game" as const,
  key: `game${game.id}`,
  gameId: game.id,
  isLive: isListedLive(game),
});
