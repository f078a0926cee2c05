import { useEffect, useState } from "react";
import { Animated } from "react-native";
import { Rect, type RectProps } from "react-native-svg";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

export interface RunningRectProps extends RectProps {
  /** The length of the whole outline. */
  readonly outline: number;
}

const AnimatedRect = Animated.createAnimatedComponent(Rect);
const lap = { toValue: 1, duration: 1000, easing: curves.linear, useNativeDriver };

/** An outline of which one half is visible, and runs around the rectangle once a second. */
export function RunningRect({ outline, ...rest }: RunningRectProps) {
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const motion = Animated.loop(Animated.timing(progress, lap));
    motion.start();
    return () => motion.stop();
  }, [progress]);

  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [outline, 0] });
  return (
    <AnimatedRect
      {...rest}
      strokeDasharray={[outline / 2, outline / 2]}
      strokeDashoffset={offset}
    />
  );
}
