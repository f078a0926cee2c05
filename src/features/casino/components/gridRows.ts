import type { ReactElement } from "react";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { isSameList } from "@/core/state/isSameList";

/** A row of a games grid with something else than games, such as a heading. It's as wide as the grid. */
export interface GridRow {
  readonly id: string;
  /** Rows of one kind are recycled for each other while the player scrolls. */
  readonly kind: string;
  readonly content: ReactElement;
}

interface GameRow {
  readonly id: string;
  readonly games: readonly CasinoGame[];
}

export type Row = GameRow | GridRow;

/** Puts tiles side by side. A full-width row ends the row of tiles before it. */
export function toRows(cells: readonly (CasinoGame | GridRow)[], columns: number): readonly Row[] {
  const rows: Row[] = [];
  let games: CasinoGame[] = [];
  for (const cell of cells) {
    if ("content" in cell) {
      rows.push(cell);
      games = [];
    } else if (games.length % columns === 0) {
      games = [cell];
      rows.push({ id: cell.id, games });
    } else {
      games.push(cell);
    }
  }
  return rows;
}

/**
 * One new game in front moves all others into other rows. So a row takes over the id of a former row
 * whose first game it now holds: the list scrolls along with that id, and the player keeps their place.
 */
export function keepRows(rows: readonly Row[], former: readonly Row[]): readonly Row[] {
  const names = new Set(former.map(keyOf));
  return rows.map((row, index) => {
    const before = former[index];
    if (before && isSameRow(row, before)) return before;
    const namesake = "games" in row && row.games.find(({ id }) => names.has(id));
    return namesake ? { ...row, id: namesake.id } : row;
  });
}

const isSameRow = (row: Row, former: Row) =>
  "games" in row && "games" in former && isSameList(row.games, former.games);

/** Whether the row has this id, or holds the game with it. */
export const holds = (row: Row, id: string) =>
  "games" in row ? row.games.some((game) => game.id === id) : row.id === id;

export const keyOf = ({ id }: Row) => id;
