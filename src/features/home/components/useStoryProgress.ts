import { useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { Animated } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useScreenReader } from "@/core/platform/useScreenReader";
import { after } from "@/core/time/timers";
import { curves } from "@/ui_kit/motion/curves";

/** In ms. */
const storyTime = 5000;

/**
 * How much of a story's time is over, from 0 to 1. It pauses while the story is held. With reduced
 * motion or a screen reader, players go on by themselves.
 */
export function useStoryProgress(story: unknown, isHeld: boolean, onOver: () => void) {
  const [progress] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  const isReadOut = useScreenReader();
  const waitsForPlayer = isReduced || isReadOut;
  const end = useEffectEvent(onOver);

  const spent = useRef({ story, time: 0 });
  useLayoutEffect(() => {
    if (spent.current.story !== story) {
      spent.current = { story, time: 0 };
      progress.setValue(0);
    }
    if (waitsForPlayer) progress.setValue(1);
    if (isHeld || waitsForPlayer) return;
    const ofStory = spent.current;
    const start = performance.now();
    const duration = storyTime - ofStory.time;
    const { linear: easing } = curves;
    Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver: false }).start();
    const stopWaiting = after(duration, () => end());
    return () => {
      stopWaiting();
      progress.stopAnimation();
      ofStory.time += performance.now() - start;
    };
  }, [progress, story, isHeld, waitsForPlayer]);

  return progress;
}
