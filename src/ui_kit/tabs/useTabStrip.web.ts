import { useState } from "react";
import type { ScrollView } from "react-native";
import { useCentredItem } from "../motion/useCentredItem";
import { findTabGap } from "./findTabGap";

/**
 * Keeps the selected tab centred, and adjusts the gaps so that players see that the tabs can be
 * scrolled: see `findTabGap`.
 */
export function useTabStrip(selected: number, closest = -8) {
  const { item } = useCentredItem(selected);
  const [ref] = useState(() => watchStrip(closest));
  return { list: { ref }, item };
}

/**
 * Adjusts the gaps whenever the strip or a tab changes its width. Observers run before the first paint,
 * so players don't see the tabs move.
 */
function watchStrip(closest: number) {
  let stop = () => {};
  return (list: ScrollView | null) => {
    stop();
    const strip = list as unknown as HTMLElement | null;
    const content = strip?.firstElementChild;
    if (!strip || !content) return;
    const sizes = new ResizeObserver(() => {
      const tabs = [...content.children] as HTMLElement[];
      const widths = tabs.map(({ offsetWidth }) => offsetWidth);
      const gap = findTabGap(widths, strip.clientWidth, closest);
      tabs.forEach((tab, index) => {
        // The first tab gets no margin. It may still have one, from when another tab came before it.
        tab.style.marginInlineStart = index > 0 ? `${gap}px` : "";
      });
    });
    // Observes each tab, not the content: that changes its size with the gaps, which would loop.
    const watchTabs = () => {
      for (const tab of content.children) sizes.observe(tab);
    };
    const arrivals = new MutationObserver(watchTabs);
    arrivals.observe(content, { childList: true });
    sizes.observe(strip);
    watchTabs();
    stop = () => {
      sizes.disconnect();
      arrivals.disconnect();
    };
  };
}
