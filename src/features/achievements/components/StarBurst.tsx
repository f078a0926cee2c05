import { useEffect, useState } from "react";
import { Animated } from "react-native";
import Svg, { Path } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { curves } from "@/ui_kit/motion/curves";
import { useMotion } from "@/ui_kit/motion/useMotion";

const [width, height] = [304, 234];

/**
 * SVG path of eight rays around the centre, from one distance to another. Slightly flatter than a
 * circle.
 */
const strokes = (turn: number, from: number, to: number) =>
  Array.from({ length: 8 }, (_, index) => {
    const angle = ((index + turn) * Math.PI) / 4;
    const at = (distance: number) =>
      `${width / 2 + distance * Math.cos(angle)} ${height / 2 + 0.91 * distance * Math.sin(angle)}`;
    return `M${at(from)}L${at(to)}`;
  }).join("");

const [long, short] = [strokes(0, 111, 125), strokes(0.5, 117, 122)];

/** Rays that burst out once behind the picture of an achievement that was just unlocked. */
export function StarBurst() {
  const { highlightYellow, mutedBorder } = useAppTheme();
  const [isOut, setOut] = useState(false);
  useEffect(() => setOut(true), []);
  const way = useMotion(isOut ? 1 : 0, { curve: curves.arrive });
  const scale = way.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1] });
  return (
    <Animated.View aria-hidden style={{ opacity: way, transform: [{ scale }] }}>
      <Svg width={width} height={height} fill="none" strokeWidth={4} strokeLinecap="round">
        <Path d={long} stroke={highlightYellow} />
        <Path d={short} stroke={mutedBorder} />
      </Svg>
    </Animated.View>
  );
}
