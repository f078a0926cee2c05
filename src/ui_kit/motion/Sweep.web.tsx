/*
 * Moves a gradient across its parent once a second, in CSS alone. The negative delay starts it
 * partway: a band mounted at 12,345 ms on the page's clock gets -345ms, and so begins 345 ms into
 * its lap.
 */
import { useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { SweepProps } from "./Sweep";

/** The moving highlight of a skeleton. */
export function Sweep({ color }: SweepProps) {
  // Keeps all skeletons in step, whenever they were mounted.
  const [animationDelay] = useState(() => `${-Math.round(performance.now() % 1000)}ms`);
  // Appends two alpha digits, so `color` has to have the form #rrggbb.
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
