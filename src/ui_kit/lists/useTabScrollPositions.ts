import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useCallback, useLayoutEffect, useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/**
 * For a list whose rows change with a tab of its sticky bar: each tab is where the player left it, and
 * the bar never moves under the finger. The result is the list's `onScroll`.
 */
export function useTabScrollPositions<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  tab: string,
  barHeight: number,
) {
  const offset = useRef(0);
  const left = useRef(new Map<string, number>());
  const shown = useRef(tab);
  useLayoutEffect(() => {
    if (shown.current === tab || !list.current) return;
    left.current.set(shown.current, offset.current);
    shown.current = tab;
    const start = list.current.getFirstItemOffset() - barHeight;
    // The bar hasn't reached the upper edge: it would have to move.
    if (offset.current < start) return;
    // The next tap may come before the list tells that it has moved.
    offset.current = Math.max(start, left.current.get(tab) ?? 0);
    list.current.scrollToOffset({ offset: offset.current, animated: false });
  }, [list, tab, barHeight]);
  return useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
}
