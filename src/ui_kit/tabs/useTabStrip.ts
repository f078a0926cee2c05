import { useRef, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { useCentredItem } from "../motion/useCentredItem";
import { findTabGap } from "./findTabGap";

/**
 * Keeps the selected tab centred, and adjusts the gaps so that players see that the tabs can be
 * scrolled: see `findTabGap`.
 */
export function useTabStrip(selected: number, closest = -8) {
  const { list, item } = useCentredItem(selected);
  const widths = useRef<number[]>([]);
  const room = useRef(0);
  const [gap, setGap] = useState(0);
  const space = () => {
    // Tabs are measured one by one: use those before the first unknown width.
    const unknown = Array.from(widths.current, Boolean).indexOf(false);
    const known = unknown < 0 ? widths.current : widths.current.slice(0, unknown);
    setGap(findTabGap(known, room.current, closest));
  };
  return {
    list: {
      ...list,
      onLayout(event: LayoutChangeEvent) {
        list.onLayout(event);
        room.current = event.nativeEvent.layout.width;
        space();
      },
    },
    item: (index: number) => ({
      onLayout(event: LayoutChangeEvent) {
        item(index).onLayout(event);
        widths.current[index] = event.nativeEvent.layout.width;
        space();
      },
      style: index > 0 && gap !== 0 && { marginStart: gap },
    }),
  };
}
