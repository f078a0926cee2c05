import { useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { SweepProps } from "./Sweep";

/** A band that passes over the box it lies in, again and again. */
export function Sweep({ color }: SweepProps) {
  // All bands are where the first one is, whenever they came.
  const [animationDelay] = useState(() => `${-Math.round(performance.now() % 1000)}ms`);
  const backgroundImage = `linear-gradient(to right, ${color}00, ${color}80, ${color}00)`;
  return <View style={[styles.band, { backgroundImage, animationDelay } as ViewStyle]} />;
}

const styles = StyleSheet.create({
  band: {
    ...StyleSheet.absoluteFill,
    pointerEvents: "none",
    animationKeyframes: [
      { from: { transform: "translateX(-100%)" }, to: { transform: "translateX(100%)" } },
    ],
    animationDuration: "1s",
    animationIterationCount: "infinite",
    animationTimingFunction: "linear",
  } as ViewStyle,
});
