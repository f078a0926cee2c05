import { type EffectCallback, useEffect, useEffectEvent, useRef } from "react";
import { useWindowDimensions, type View } from "react-native";
import { useViewVisibility, ViewVisibility } from "@/core/navigation/ViewVisibility";
import { useIsInForeground } from "@/core/platform/useIsInForeground";
import { every } from "@/core/time/timers";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";

/** Scroll views don't report which children are visible, so the view is measured this often, in ms. */
const measureInterval = 500;

/**
 * An effect that runs while at least this share of a view is on the screen. Returns the view's ref. With
 * a share of 0, an empty view counts, too.
 */
export function useWhileVisible(start: EffectCallback, share = 0.5) {
  const ref = useRef<View>(null);
  const screen = useWindowDimensions();
  const page = useViewVisibility();
  const isFocused = useIsPageFocused();
  const isInForeground = useIsInForeground();
  const canBeSeen = isFocused && isInForeground;
  const begin = useEffectEvent(start);
  useEffect(() => {
    if (!canBeSeen) return;
    const watch = () => {
      const view = new ViewVisibility(false);
      const dispose = view.whileShown(() => begin());
      const look = () =>
        ref.current?.measureInWindow((_x, y, _width, height) => {
          const seen = Math.min(y + height, screen.height) - Math.max(y, 0);
          view.setShown(seen >= height * share && (height > 0 || share === 0));
        });
      look();
      const stop = every(measureInterval, look);
      return () => {
        stop();
        dispose();
      };
    };
    return page.whileShown(watch);
  }, [page, canBeSeen, screen.height, share]);
  return ref;
}
