import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import Svg, { Path } from "react-native-svg";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  /** How far the page has been darkened, from 0 to 1. */
  readonly presence: Animated.Value;
  /** Returns the outline of the dark area. */
  readonly draw: (presence: number) => string;
}

/** Darkens the page. With reduced motion, it only fades in. */
export function TourDim({ presence, draw }: Props) {
  const { modalBarrier } = useAppTheme();
  const isReduced = useReducedMotion();
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    const listener = presence.addListener(({ value }) => setProgress(value));
    return () => presence.removeListener(listener);
  }, [presence]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, isReduced && { opacity: presence }]}>
      <Svg width="100%" height="100%">
        <Path d={draw(isReduced ? 1 : progress)} fill={modalBarrier} fillRule="evenodd" />
      </Svg>
    </Animated.View>
  );
}
