import { useEffect, useRef } from "react";
import type { View } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

/** Keeps the selected item of a horizontal list in the middle of what is seen. */
export function useCentredItem(selected: number) {
  const items = useRef(new Map<number, HTMLElement>());
  const isReduced = useReducedMotion();
  const shown = useRef(selected);

  useEffect(() => {
    if (shown.current === selected) return;
    shown.current = selected;
    const behavior = isReduced ? "instant" : "smooth";
    items.current.get(selected)?.scrollIntoView({ behavior, inline: "center", block: "nearest" });
  }, [selected, isReduced]);

  return {
    list: {},
    item: (index: number) => ({
      ref: (view: View | null) => {
        if (view) items.current.set(index, view as unknown as HTMLElement);
        else items.current.delete(index);
      },
    }),
  };
}
