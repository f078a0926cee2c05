import { useEffect } from "react";
import { Animated, StyleSheet, useWindowDimensions } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

export interface SweepProps {
  /** What the band fades into on both sides. */
  readonly color: string;
}

const sweep = { toValue: 1, duration: 1000, easing: curves.linear, useNativeDriver };

// One value moves all bands of the screen, so that they run side by side.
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

/** A band that passes over the box it lies in, again and again. */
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
