import type { FlashListRef } from "@shopify/flash-list";
import { useLayoutEffect, useRef } from "react";

/** Of the tabs, which stay in sight. */
const barHeight = 49;

/** Shows each tab's list where the player left it. A new tab and what was found start at the top. */
export function useTabPlace<Row>(tab: string, query: string) {
  const list = useRef<FlashListRef<Row>>(null);
  const places = useRef(new Map<string, number>());

  useLayoutEffect(() => {
    const shown = list.current;
    if (!shown) return;
    const offset = shown.getAbsoluteLastScrollOffset();
    // What stands above the tabs stays as far in sight as it is.
    const start = Math.max(0, Math.min(offset, shown.getFirstItemOffset() - barHeight));
    const place = query ? 0 : (places.current.get(tab) ?? start);
    if (place !== offset) shown.scrollToOffset({ offset: place, animated: false });
    return () => {
      if (!query) places.current.set(tab, shown.getAbsoluteLastScrollOffset());
    };
  }, [tab, query]);

  return list;
}
