import { Animated, Easing, useWindowDimensions } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useMotion } from "@/ui_kit/motion/useMotion";

const motion = { duration: 300, curve: Easing.bezier(0.42, 0, 1, 1) };

/**
 * The style by which each step comes from the side to which people read, and goes back there. It's for
 * the page: what is drawn anew with each step never sees one change.
 */
export function useStepEntrance(current: number) {
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? -1 : 1;
  const way = Animated.subtract(current, useMotion(current, motion));
  return { transform: [{ translateX: Animated.multiply(way, direction * width) }] };
}
