/*
 * Moves its children into place once, when they are mounted, by animating a fraction of the
 * window's width down to zero.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, useWindowDimensions } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";

interface Props {
  readonly children: ReactNode;
}

/** The next step of a page. It slides in from the right, or from the left in right-to-left languages. */
export function SlideIn({ children }: Props) {
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? -1 : 1;
  const isReduced = useReducedMotion();
  // The share of the width still to go. With reduced motion it starts at its target of 0, so the
  // children are in place from the first frame.
  const [distance] = useState(() => new Animated.Value(isReduced ? 0 : 1));

  useEffect(() => {
    const motion = Animated.timing(distance, {
      toValue: 0,
      duration: 200,
      easing: Easing.bezier(0.42, 0, 1, 1),
      useNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [distance]);

  // In a window 400 wide, the step starts at 400, or at -400 in right-to-left languages, and ends
  // at 0. As `distance` is only a fraction, a new width doesn't need a new animation.
  const translateX = Animated.multiply(distance, direction * width);
  return (
    <Animated.View style={[styles.step, { transform: [{ translateX }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({ step: { flex: 1 } });
