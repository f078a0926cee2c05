import { useEffect, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { useIsInForeground } from "@/core/platform/useIsInForeground";
import { every } from "@/core/time/timers";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { useIsOnTop } from "@/shell/popups/useIsOnTop";

/** No scroll view tells what within it can be seen, so it's looked up this often. */
const lookPause = 500;

/** Whether the player sees at least half of the view that gets the `ref`. */
export function useIsInSight() {
  const ref = useRef<View>(null);
  const screen = useWindowDimensions();
  const [isVisible, setVisible] = useState(false);
  const isPageShown = useIsPageShown();
  const isOnTop = useIsOnTop();
  const isInForeground = useIsInForeground();
  const canBeSeen = isPageShown && isOnTop && isInForeground;
  useEffect(() => {
    if (!canBeSeen) return;
    const look = () =>
      ref.current?.measureInWindow((_x, y, _width, height) => {
        const seen = Math.min(y + height, screen.height) - Math.max(y, 0);
        setVisible(height > 0 && seen >= height / 2);
      });
    look();
    return every(lookPause, look);
  }, [canBeSeen, screen.height]);
  return { ref, isInSight: canBeSeen && isVisible };
}
