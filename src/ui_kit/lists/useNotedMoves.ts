import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useLayoutEffect, useRef } from "react";
import { useMoveNote } from "../buttons/useMoveNote";

/**
 * Tells `taps` when visible rows of a list move. Rows that are added or removed above them don't count:
 * the list then scrolls by their height.
 */
export function useNotedMoves<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  rows: readonly Row[],
  keyOf: (row: Row) => string,
) {
  const noteMove = useMoveNote();
  const seen = useRef<readonly string[]>([]);
  useLayoutEffect(() => {
    const first = rows.findIndex((row) => keyOf(row) === seen.current[0]);
    const stays = (key: string, index: number) => {
      const row = rows[first + index];
      return row !== undefined && keyOf(row) === key;
    };
    if (!seen.current.every(stays)) noteMove();
    // Runs before the list scrolls to keep its first visible row in place.
    return () => {
      const visible = list.current?.computeVisibleIndices();
      seen.current = visible ? rows.slice(visible.startIndex, visible.endIndex + 1).map(keyOf) : [];
    };
  }, [list, rows, keyOf, noteMove]);
}
