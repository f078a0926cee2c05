import { StyleSheet, type ViewStyle } from "react-native";
import { Rect } from "react-native-svg";
import type { RunningRectProps } from "./RunningRect";

/** An outline of which one half is visible, and runs around the rectangle once a second. */
export function RunningRect({ outline, ...rest }: RunningRectProps) {
  // Normalises the path's length, so that one animation fits rectangles of every size.
  const dash = { pathLength: 1, strokeDasharray: "0.5 0.5", style: styles.running };
  return <Rect {...rest} {...dash} />;
}

const styles = StyleSheet.create({
  running: {
    animationKeyframes: [{ from: { strokeDashoffset: 1 }, to: { strokeDashoffset: 0 } }],
    animationDuration: "1s",
    animationIterationCount: "infinite",
    animationTimingFunction: "linear",
  } as ViewStyle,
});
