/*
 * Animates a frame's height between zero and the measured height of its content. A change of
 * `isOpen` is noticed while rendering and sets `isMoving`; the effect then runs `progress` to its
 * new end, which clears `isMoving`. The height is fixed only during that motion: at rest, an open
 * section follows its content, and a closed one isn't displayed.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, type EasingFunction, StyleSheet, View } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { changeTime, curves } from "../motion/curves";

interface Props {
  readonly isOpen: boolean;
  /** Mounts the content before the section is first opened. */
  readonly isBuiltAhead?: boolean;
  readonly duration?: number;
  readonly reverseDuration?: number;
  readonly curve?: EasingFunction;
  readonly reverseCurve?: EasingFunction;
  readonly children?: ReactNode;
}

/** An expandable section. While closed, it takes up no space, and screen readers skip it. */
export function ExpandCollapse({
  isOpen,
  isBuiltAhead = false,
  duration = changeTime,
  reverseDuration = duration,
  curve = curves.change,
  reverseCurve = curve,
  children,
}: Props) {
  const isReduced = useReducedMotion();
  // Starts at its end value, so a section that is open from the start doesn't unfold.
  const [progress] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const [wasOpen, setWasOpen] = useState(isOpen);
  const [isMoving, setMoving] = useState(false);
  const [hasContent, setHasContent] = useState(isOpen || isBuiltAhead);
  const [height, setHeight] = useState(0);
  const motion = useRef<Animated.CompositeAnimation>(null);

  // Set while rendering, so that the closed or open style of the new state isn't painted before
  // the motion starts. `wasOpen` keeps this from repeating.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setMoving(!isReduced);
    // Never reset: after closing, the content stays mounted and keeps its state.
    setHasContent(true);
  }

  useEffect(() => {
    if (!isMoving) {
      progress.setValue(isOpen ? 1 : 0);
      return;
    }
    motion.current = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isOpen ? duration : reverseDuration,
      easing: isOpen ? curve : reverseCurve,
      useNativeDriver: false,
    });
    // A motion stopped by the cleanup isn't `finished`, so it doesn't end the one that replaces
    // it. That one goes on from the current `progress`.
    motion.current.start(({ finished }) => finished && setMoving(false));
    return () => motion.current?.stop();
  }, [isMoving, isOpen, progress, duration, reverseDuration, curve, reverseCurve]);

  // Halfway through, content 200 high gets a frame of 100.
  const shown = progress.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return (
    <Animated.View
      style={[styles.frame, isMoving && { height: shown }, !isMoving && !isOpen && styles.gone]}
    >
      {hasContent && (
        <View onLayout={(event) => setHeight(event.nativeEvent.layout.height)}>{children}</View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  gone: { display: "none" },
});
