import type { FlashListRef } from "@shopify/flash-list";
import { useLayoutEffect, useRef } from "react";

/** The height of the sticky tabs. */
const barHeight = 49;

/** Restores the scroll position of each tab. New tabs and search results start at the top. */
export function useTabScrollPosition<Row>(tab: string, query: string) {
  const list = useRef<FlashListRef<Row>>(null);
  const places = useRef(new Map<string, number>());

  useLayoutEffect(() => {
    const shown = list.current;
    if (!shown) return;
    const offset = shown.getAbsoluteLastScrollOffset();
    // A tab opened for the first time starts at its first market, without moving the content above the
    // tabs.
    const start = Math.max(0, Math.min(offset, shown.getFirstItemOffset() - barHeight));
    const place = query ? 0 : (places.current.get(tab) ?? start);
    if (place !== offset) shown.scrollToOffset({ offset: place, animated: false });
    return () => {
      if (!query) places.current.set(tab, shown.getAbsoluteLastScrollOffset());
    };
  }, [tab, query]);

  return list;
}
