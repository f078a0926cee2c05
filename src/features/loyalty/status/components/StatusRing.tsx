import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";

const size = 80;
const stroke = 4;
const radius = (size - stroke) / 2;
const length = 2 * Math.PI * radius;

interface Props {
  /** Progress to the next level, from 0 to 1. */
  readonly share: number;
  /** In the middle of the ring: 48 wide and high at most. */
  readonly children: ReactNode;
}

/** The progress to the next level, as a ring around the picture of the current one. */
export function StatusRing({ share, children }: Props) {
  const { chartTrack, positiveProgress } = useAppTheme();
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: "none" };
  return (
    <View style={styles.ring}>
      <Svg width={size} height={size} style={styles.line} aria-hidden>
        <Circle {...circle} stroke={chartTrack} />
        {share > 0 && (
          <Circle
            {...circle}
            stroke={positiveProgress}
            strokeLinecap="round"
            strokeDasharray={[length * Math.min(share, 1), length]}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: size, height: size, alignItems: "center", justifyContent: "center" },
  // The progress starts at the top of the ring.
  line: { ...StyleSheet.absoluteFill, transform: [{ rotate: "-90deg" }] },
});
