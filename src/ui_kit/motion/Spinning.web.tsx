import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

interface Props {
  readonly children: ReactNode;
}

/** Rotates its content endlessly. With reduced motion, it pulsates instead. */
export function Spinning({ children }: Props) {
  const isReduced = useReducedMotion();
  return <View style={isReduced ? styles.breathing : styles.turning}>{children}</View>;
}

// A CSS animation, which React Native's types lack.
const loop = (frames: object) =>
  ({
    animationKeyframes: [frames],
    animationDuration: "1s",
    animationIterationCount: "infinite",
    animationTimingFunction: "linear",
  }) as ViewStyle;

const styles = StyleSheet.create({
  turning: loop({ from: { transform: "rotate(0deg)" }, to: { transform: "rotate(360deg)" } }),
  breathing: loop({ "0%": { opacity: 1 }, "50%": { opacity: 0.4 }, "100%": { opacity: 1 } }),
});
