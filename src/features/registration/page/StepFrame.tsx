import type { ReactNode } from "react";
import { Animated, Easing, useWindowDimensions } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useMotion } from "@/ui_kit/motion/useMotion";

interface Props {
  /** The place of the step that is shown. */
  readonly current: number;
  readonly children: ReactNode;
}

const motion = { duration: 300, curve: Easing.bezier(0.42, 0, 1, 1) };

/** Each step comes from the side to which people read, and goes back there. */
export function StepFrame({ current, children }: Props) {
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? -1 : 1;
  const way = Animated.subtract(current, useMotion(current, motion));
  const translateX = Animated.multiply(way, direction * width);
  return <Animated.View style={{ transform: [{ translateX }] }}>{children}</Animated.View>;
}
