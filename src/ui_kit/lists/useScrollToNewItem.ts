import type { FlashListRef } from "@shopify/flash-list";
import { useLayoutEffect, useRef } from "react";

/** Returns a `ref` for a list, which scrolls to the top when a new item arrives there. */
export function useScrollToNewItem<Item>(items: readonly Item[], isWanted = false) {
  const list = useRef<FlashListRef<Item>>(null);
  const former = useRef(items);
  useLayoutEffect(() => {
    const [first] = items;
    const isNew = first !== undefined && !former.current.includes(first);
    former.current = items;
    if (isNew && isWanted) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [items, isWanted]);
  return list;
}
