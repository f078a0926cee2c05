/*
 * Stacks a glow, two rings and a disc with the content, from back to front, over the whole parent.
 * All motion is derived from `progress`, which the caller has to run, as nothing here starts an
 * animation. With reduced motion the rings are left out, but the glow still fades in.
 */
import type { ReactNode } from "react";
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Circle, Defs, RadialGradient, Stop } from "react-native-svg";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  /** Drives the animation, from 0 to 1. */
  readonly progress: Animated.Value;
  /** Shown in the centre, on a circle of 200. */
  readonly children: ReactNode;
}

/**
 * `from` is the progress at which a ring sets off. It's also the ring's key, so no two may be
 * equal. The second ring has 0.7 of the progress for its growth: at 0.65 it's halfway, before
 * easing.
 */
const rings = [
  { from: 0, easing: Easing.bezier(0.4, 0, 0.2, 1) },
  { from: 0.3, easing: Easing.bezier(0, 0, 0.58, 1) },
];

/** The start-up screen's animation: a glow behind the content, and two rings that grow and fade. */
export function LoadPagePulse({ progress, children }: Props) {
  const { mainColor, pageBackground: backgroundColor } = useAppTheme();
  const { width } = useWindowDimensions();
  const isReduced = useReducedMotion();
  return (
    <View style={styles.pulse}>
      {/* Fades in, since the native splash screen before it has no glow. */}
      <Animated.View style={[styles.glow, { opacity: progress }]}>
        <Svg aria-hidden width={300} height={300}>
          <Defs>
            <RadialGradient id="glow">
              <Stop offset="0" stopColor={mainColor} stopOpacity={0.9} />
              <Stop offset="1" stopColor={mainColor} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle cx={150} cy={150} r={150} fill="url(#glow)" />
        </Svg>
      </Animated.View>
      {!isReduced &&
        rings.map(({ from, easing }) => {
          // Interpolation extrapolates by default. The clamp holds the second ring at scale 0
          // until the progress reaches 0.3.
          const grow = { inputRange: [from, 1], easing, extrapolateLeft: "clamp" as const };
          return (
            <Animated.View
              key={from}
              style={[
                styles.ring,
                { width, height: width, borderRadius: width / 2, borderColor: mainColor },
                {
                  opacity: progress.interpolate({ ...grow, outputRange: [1, 0] }),
                  transform: [{ scale: progress.interpolate({ ...grow, outputRange: [0, 1] }) }],
                },
              ]}
            />
          );
        })}
      <View style={[styles.disc, { backgroundColor }]}>{children}</View>
    </View>
  );
}

/**
 * The disc of 200 covers the middle of the glow of 300, so a rim of 50 shows around it.
 */
const styles = StyleSheet.create({
  pulse: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  glow: { position: "absolute" },
  ring: { position: "absolute", borderWidth: 3 },
  disc: {
    width: 200,
    height: 200,
    borderRadius: 100,
    alignItems: "center",
    justifyContent: "center",
  },
});
