import { useEffect, useRef } from "react";
import type { View } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

/** Keeps the selected item of a horizontal list centred, also at the first render. */
export function useCentredItem(selected: number) {
  const items = useRef(new Map<number, HTMLElement>());
  const isReduced = useReducedMotion();
  const shown = useRef<number>(undefined);

  useEffect(() => {
    if (shown.current === undefined || shown.current === selected) return;
    shown.current = selected;
    centre(items.current.get(selected), isReduced ? "instant" : "smooth");
  }, [selected, isReduced]);

  return {
    list: {},
    item: (index: number) => ({
      ref: (view: View | null) => {
        if (!view) {
          items.current.delete(index);
          return;
        }
        const item = view as unknown as HTMLElement;
        items.current.set(index, item);
        // Centres the selected item when it mounts, which may be long after the list.
        if (index !== selected || shown.current !== undefined) return;
        shown.current = selected;
        // The first item is visible anyway, and measuring forces a layout, which would delay the page.
        if (index > 0) centre(item, "instant");
      },
    }),
  };
}

/** Unlike `scrollIntoView`, this leaves the page around the list where it is. */
function centre(item: HTMLElement | undefined, behavior: ScrollBehavior) {
  const list = item?.parentElement?.parentElement;
  if (!item || !list) return;
  const [inner, outer] = [item.getBoundingClientRect(), list.getBoundingClientRect()];
  const left = inner.left + inner.width / 2 - (outer.left + outer.width / 2);
  list.scrollBy({ left, behavior });
}
