import { NavigationContext } from "@react-navigation/native";
import { createContext, useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useIsInForeground } from "@/core/platform/useIsInForeground";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useScreenReader } from "@/core/platform/useScreenReader";
import { every } from "@/core/time/timers";

/** Asked before each step: whether content on the page may move by itself. */
export const AutoplayContext = createContext<() => boolean>(() => true);

/**
 * Calls `advance` at each interval until the player touches the view. Pauses while the view isn't
 * visible, with reduced motion, and while a screen reader is on.
 */
export function useAutoplay(pause: number | undefined, advance: () => void, stop: () => void) {
  const frame = useRef<View>(null);
  const [wasTouched, setTouched] = useState(false);
  const mayMove = useContext(AutoplayContext);
  const isReduced = useReducedMotion();
  const isReadOut = useScreenReader();
  const isInForeground = useIsInForeground();
  const screen = useWindowDimensions();

  const visibility = useViewVisibility();
  const navigation = useContext(NavigationContext);

  const goOn = useEffectEvent(() => {
    // A covered view still has its position on the screen, so check the tab and page first.
    if (!visibility.isShown || navigation?.isFocused() === false || !mayMove()) return;
    frame.current?.measureInWindow((_x, y, width, height) => {
      if (width > 0 && y + height > 0 && y < screen.height) advance();
    });
  });
  const isRunning =
    pause !== undefined && !wasTouched && !isReduced && !isReadOut && isInForeground;
  useEffect(() => {
    if (isRunning) return every(pause, goOn);
  }, [isRunning, pause]);

  return {
    ref: frame,
    // Notices every touch, but doesn't claim it from the view's children.
    onStartShouldSetResponderCapture() {
      stop();
      setTouched(true);
      return false;
    },
  };
}
