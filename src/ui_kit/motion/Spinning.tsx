/*
 * Loops one value from 0 to 1 each second and derives both an angle and an opacity from it. The
 * reduced motion setting only picks which of the two is applied, so a change of it leaves the loop
 * running.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { curves } from "./curves";

interface Props {
  readonly children: ReactNode;
}

const turn = { toValue: 1, duration: 1000, easing: curves.linear, useNativeDriver };

/** Rotates its content endlessly. With reduced motion, it pulsates instead. */
export function Spinning({ children }: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();

  useEffect(() => {
    const motion = Animated.loop(Animated.timing(progress, turn));
    motion.start();
    // The loop has no end of its own, so it has to be stopped on unmounting.
    return () => motion.stop();
  }, [progress]);

  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
  // Equal at both ends, so the restart of the loop doesn't show. A quarter of the way through, the
  // opacity is 0.7.
  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1] });
  return (
    <Animated.View style={isReduced ? { opacity } : { transform: [{ rotate }] }}>
      {children}
    </Animated.View>
  );
}
