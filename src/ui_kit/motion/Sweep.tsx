import { useEffect } from "react";
import { Animated, StyleSheet, useWindowDimensions } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

export interface SweepProps {
  /** The colour behind the skeleton, into which the highlight's edges fade. */
  readonly color: string;
}

const sweep = { toValue: 1, duration: 1000, easing: curves.linear, useNativeDriver };

// Shared by all skeletons, so that their animations are in step.
const progress = new Animated.Value(0);
let motion: Animated.CompositeAnimation | undefined;
let bands = 0;

function runWhileShown() {
  bands += 1;
  if (bands === 1) {
    motion = Animated.loop(Animated.timing(progress, sweep));
    motion.start();
  }
  return () => {
    bands -= 1;
    if (bands === 0) motion?.stop();
  };
}

/** The moving highlight of a skeleton. */
export function Sweep({ color }: SweepProps) {
  const { width } = useWindowDimensions();
  useEffect(runWhileShown, []);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  const gradient = `linear-gradient(to right, ${color}00, ${color}80, ${color}00)`;
  return (
    <Animated.View
      style={[styles.band, { experimental_backgroundImage: gradient, transform: [{ translateX }] }]}
    />
  );
}

const styles = StyleSheet.create({
  band: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
