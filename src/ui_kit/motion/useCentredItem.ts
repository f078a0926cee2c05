import { useEffect, useRef } from "react";
import type { LayoutChangeEvent, ScrollView } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

/** Keeps the selected item of a horizontal list in the middle of what is seen. */
export function useCentredItem(selected: number) {
  const scroll = useRef<ScrollView>(null);
  const items = useRef(new Map<number, { x: number; width: number }>());
  const size = useRef({ seen: 0, whole: 0 });
  const isReduced = useReducedMotion();

  useEffect(() => {
    const item = items.current.get(selected);
    if (!item) return;
    const { seen, whole } = size.current;
    const x = Math.min(item.x + (item.width - seen) / 2, whole - seen);
    scroll.current?.scrollTo({ x: Math.max(0, x), animated: !isReduced });
  }, [selected, isReduced]);

  return {
    list: {
      ref: scroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        size.current.seen = nativeEvent.layout.width;
      },
      onContentSizeChange: (width: number) => {
        size.current.whole = width;
      },
    },
    item: (index: number) => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        items.current.set(index, nativeEvent.layout);
      },
    }),
  };
}
