import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { GameFields, GameModel } from "@/core/sport/GameModel";
import { type Folding, isOpen } from "../lists/Folding";

interface HeaderRow {
  readonly type: "competition" | "day";
  readonly key: string;
  /** The first game of the group: its competition, or its day, heads the group. */
  readonly first: GameFields;
  readonly gamesCount: number;
  readonly isOpen: boolean;
}

export type GameListRow =
  HeaderRow | { readonly type: "game"; readonly key: string; readonly game: GameModel };

/** Each competition's name over its games. Groups and games come in the order of the list. */
export const groupByCompetition = (games: readonly GameModel[], folding?: Folding) =>
  toRows("competition", games, ({ competition }) => competition.id, folding);

/** Each day's date over its games. */
export const groupGamesByDay = (games: readonly GameModel[]) =>
  toRows("day", games, ({ startTs }) => formatEpochSeconds(startTs, "yearMonthDay"));

function toRows(
  type: HeaderRow["type"],
  games: readonly GameModel[],
  keyOf: (game: GameFields) => number | string,
  folding?: Folding,
): readonly GameListRow[] {
  const groups = new Map<number | string, GameModel[]>();
  for (const game of games) {
    const key = keyOf(game.fields);
    const known = groups.get(key);
    if (known) known.push(game);
    else groups.set(key, [game]);
  }
  return [...groups].flatMap(([key, group]): GameListRow[] => {
    const first = (group[0] as GameModel).fields;
    const isGroupOpen = !folding || isOpen(folding, key);
    const header = { first, gamesCount: group.length, isOpen: isGroupOpen };
    const rows = isGroupOpen ? group.map(toGameRow) : [];
    return [{ type, key: `${type}${key}`, ...header }, ...rows];
  });
}

const toGameRow = (game: GameModel) => ({ type: "game" as const, key: `game${game.id}`, game });
