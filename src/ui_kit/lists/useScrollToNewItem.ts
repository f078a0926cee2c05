import type { FlashListRef } from "@shopify/flash-list";
import { useLayoutEffect, useRef } from "react";

/** For the `ref` of a list that goes back to its top when an item comes there that it didn't have. */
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
