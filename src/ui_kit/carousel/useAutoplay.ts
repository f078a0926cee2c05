import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useIsInForeground } from "@/core/platform/useIsInForeground";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useScreenReader } from "@/core/platform/useScreenReader";
import { every } from "@/core/time/timers";

/**
 * Has something go on by itself, again and again, until the player touches it. It rests while nobody
 * can see it, where motion is reduced, and while the phone reads its screen out.
 */
export function useAutoplay(pause: number | undefined, advance: () => void, stop: () => void) {
  const frame = useRef<View>(null);
  const [wasTouched, setTouched] = useState(false);
  const isReduced = useReducedMotion();
  const isReadOut = useScreenReader();
  const isInForeground = useIsInForeground();
  const screen = useWindowDimensions();

  const visibility = useViewVisibility();
  const navigation = useContext(NavigationContext);

  const goOn = useEffectEvent(() => {
    // Another tab or page may lie over it, where it stands as before.
    if (!visibility.isShown || navigation?.isFocused() === false) return;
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
    // Any touch counts, and is left to whom it is for.
    onStartShouldSetResponderCapture() {
      stop();
      setTouched(true);
      return false;
    },
  };
}
