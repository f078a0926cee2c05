import { useEffect, useRef } from "react";
import type { LayoutChangeEvent, ScrollView } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

/** Keeps the selected item of a horizontal list centred, also at the first render. */
export function useCentredItem(selected: number) {
  const scroll = useRef<ScrollView>(null);
  const items = useRef(new Map<number, { x: number; width: number }>());
  const size = useRef({ seen: 0, whole: 0 });
  const isPlaced = useRef(false);
  const isReduced = useReducedMotion();

  const centre = (animated: boolean) => {
    const item = items.current.get(selected);
    const { seen, whole } = size.current;
    if (!item || seen === 0 || whole === 0) return;
    isPlaced.current = true;
    const x = Math.min(item.x + (item.width - seen) / 2, whole - seen);
    scroll.current?.scrollTo({ x: Math.max(0, x), animated });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when another item is selected.
  useEffect(() => {
    if (isPlaced.current) centre(!isReduced);
  }, [selected]);

  /** Items are measured one by one. After the last, the list scrolls to its initial position. */
  const placeOnce = () => {
    if (!isPlaced.current) centre(false);
  };

  return {
    list: {
      ref: scroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        size.current.seen = nativeEvent.layout.width;
        placeOnce();
      },
      onContentSizeChange: (width: number) => {
        size.current.whole = width;
        placeOnce();
      },
    },
    item: (index: number) => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        items.current.set(index, nativeEvent.layout);
        placeOnce();
      },
    }),
  };
}
