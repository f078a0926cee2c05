import { StyleSheet, type ViewStyle } from "react-native";
import { Rect } from "react-native-svg";
import type { RunningRectProps } from "./RunningRect";

/** Half of a rectangle's outline, running round it once a second. */
export function RunningRect({ outline, ...rest }: RunningRectProps) {
  // With a length of 1 one animation serves rectangles of every size.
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
