import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useCallback, useLayoutEffect, useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/**
 * For a list whose sticky bar has tabs: restores the scroll position of each tab, and never moves the
 * bar under the finger. Returns the list's `onScroll`.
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
    // The bar isn't sticking yet: scrolling would move it.
    if (offset.current < start) return;
    // Set here, since the next tap may come before the list's scroll event.
    offset.current = Math.max(start, left.current.get(tab) ?? 0);
    list.current.scrollToOffset({ offset: offset.current, animated: false });
  }, [list, tab, barHeight]);
  return useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
}
