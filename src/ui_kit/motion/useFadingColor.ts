/*
 * Keeps the former and the current colour in state, together with a progress value that an effect
 * drives from 0 to 1. The caller gets an interpolation between the two colours, or the plain
 * string as long as the colour has never changed.
 */
import { useEffect, useState } from "react";
import { Animated, type TextStyle, type ViewStyle } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { changeTime, curves } from "./curves";

/** Styles for a view whose colour comes from `useFadingColor`. Phones need none. */
export const colorFade: ViewStyle & TextStyle = {};

interface Fade {
  readonly from: string;
  readonly to: string;
  readonly progress?: Animated.Value;
}

/** Fades to a new colour whenever it changes. */
export function useFadingColor(color: string): string | Animated.AnimatedInterpolation<string> {
  const [{ from, to, progress }, setFade] = useState<Fade>({ from: color, to: color });
  // Set during rendering, so React renders again at once, before the old colour could be drawn as
  // the new one. By then `to` equals `color`, which ends the repetition.
  if (to !== color) setFade({ from: to, to: color, progress: new Animated.Value(0) });

  useEffect(() => {
    if (!progress) return;
    const motion = Animated.timing(progress, {
      toValue: 1,
      duration: changeTime,
      easing: curves.change,
      useNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [progress]);

  return progress?.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) ?? color;
}
