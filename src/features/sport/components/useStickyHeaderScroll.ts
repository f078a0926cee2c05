import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useCallback, useLayoutEffect, useRef } from "react";
import type { GameListRow } from "./gameListRows";

/**
 * When the group of a sticky header is collapsed, scrolls so that the header stays in place. Otherwise
 * the list would jump to whatever is at the old offset.
 */
export function useStickyHeaderScroll(
  list: RefObject<FlashListRef<GameListRow> | null>,
  rows: readonly GameListRow[],
) {
  const topHeader = useRef(-1);
  const shown = useRef(rows);

  useLayoutEffect(() => {
    const header = shown.current[topHeader.current];
    shown.current = rows;
    if (!header || header.type === "game" || !header.isOpen) return;
    const index = rows.findIndex(({ key }) => key === header.key);
    const row = rows[index];
    if (!row || row.type === "game" || row.isOpen) return;
    const offset = list.current?.getLayout(index)?.y;
    if (offset !== undefined) list.current?.scrollToOffset({ offset, animated: false });
  }, [list, rows]);

  return useCallback((index: number) => {
    topHeader.current = index;
  }, []);
}
