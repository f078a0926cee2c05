/*
 * Holds one animated value for the component's whole life and moves it from an effect. The value
 * starts at the first target, so mounting animates nothing.
 */
import { useEffect, useRef, useState } from "react";
import { Animated, type EasingFunction } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { changeTime, curves } from "./curves";

interface Options {
  readonly duration?: number;
  readonly curve?: EasingFunction;
}

/** Animates to `target` whenever it changes. With reduced motion, jumps there. */
export function useMotion(target: number, options: Options = {}): Animated.Value {
  const { duration = changeTime, curve = curves.change } = options;
  const [value] = useState(() => new Animated.Value(target));
  // The target last headed for. The effect also runs when only the duration, the curve or the
  // motion setting differs, and this keeps it from starting again then.
  const reached = useRef(target);
  const isReduced = useReducedMotion();

  useEffect(() => {
    if (reached.current === target) return;
    reached.current = target;
    if (isReduced) {
      value.setValue(target);
      return;
    }
    Animated.timing(value, { toValue: target, duration, easing: curve, useNativeDriver }).start();
  }, [value, target, duration, curve, isReduced]);

  // Separate from the effect above, whose cleanup would also run on each change of its
  // dependencies and cut a running animation short.
  useEffect(() => () => value.stopAnimation(), [value]);
  return value;
}
