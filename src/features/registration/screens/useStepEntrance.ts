import { Animated, Easing, useWindowDimensions } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useMotion } from "@/ui_kit/motion/useMotion";

const motion = { duration: 300, curve: Easing.bezier(0.42, 0, 1, 1) };

/**
 * The style that slides the next step in from the right, and the previous one from the left; mirrored in
 * right-to-left languages. Use it in the page: a component that mounts with each step never sees
 * `current` change.
 */
export function useStepEntrance(current: number) {
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? -1 : 1;
  const way = Animated.subtract(current, useMotion(current, motion));
  return { transform: [{ translateX: Animated.multiply(way, direction * width) }] };
}
