/*
 * Measures its box, then draws a rounded rectangle along the inside of the edge: animated by
 * RunningRect, or still and complete if reduced motion is on. Until the first layout the width is
 * 0 and nothing is drawn.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Rect } from "react-native-svg";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RunningRect } from "../motion/RunningRect";

interface Props {
  readonly radius: number;
  readonly thickness: number;
}

/** An animated outline inside a box, of which one half is visible. */
export function RunningOutline({ radius, thickness }: Props) {
  const colors = useAppTheme();
  const isReduced = useReducedMotion();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });

  // A stroke is centred on its path, so the path is inset by half the thickness: radius 4 and
  // thickness 2 give corner 3. Radius 0 would give -1, hence the lower limit.
  const corner = Math.max(0, radius - thickness / 2);
  const line = {
    x: thickness / 2,
    y: thickness / 2,
    width: width - thickness,
    height: height - thickness,
    rx: corner,
    stroke: colors.positiveProgress,
    strokeWidth: thickness,
  };
  // Each rounded corner replaces 2 * corner of straight line with a quarter circle. A box of 100 x
  // 40 with thickness 2 and corner 3 gives 2 * (98 + 38) - 5.15, about 266.85.
  const outline = 2 * (line.width + line.height) - (8 - 2 * Math.PI) * corner;
  return (
    <View
      style={styles.layer}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      testID="RunningOutline"
    >
      {width > 0 && (
        <Svg width={width} height={height} fill="none" aria-hidden>
          {isReduced ? (
            <Rect {...line} />
          ) : (
            <RunningRect {...line} strokeLinecap="round" outline={outline} />
          )}
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
