import { useState } from "react";
import type { ScrollView } from "react-native";
import { useCentredItem } from "../motion/useCentredItem";
import { findTabGap } from "./findTabGap";

/** Keeps the selected tab of a strip in its middle, and lets players see that the strip goes on. */
export function useTabStrip(selected: number, closest = -8) {
  const { item } = useCentredItem(selected);
  const [ref] = useState(() => watchStrip(closest));
  return { list: { ref }, item };
}

/** Observers come before the strip is painted, so nobody sees its tabs move. */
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
        // The first one may have been another's neighbour before.
        tab.style.marginInlineStart = index > 0 ? `${gap}px` : "";
      });
    });
    // Not the content's own size, which the gaps change.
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
