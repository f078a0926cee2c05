import { useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, PanResponder } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { curves } from "@/ui_kit/motion/curves";

interface Wheel {
  /** The numbers go from 0 to `count - 1`, and start again. */
  readonly count: number;
  readonly value: number;
  /**
   * Called with the number on which the wheel will stop, while it still turns. If `value` doesn't change
   * to that number, the wheel turns back.
   */
  readonly onChosen: (value: number) => void;
}

export const wheelRowHeight = 44;

/** In ms: how far the wheel runs on at the finger's speed after the release. */
const swing = 200;

/**
 * The wheel's position and gestures. Rows are counted without an end, also below 0; `numberOf` gives a
 * row's number.
 */
export function useWheel({ count, value, onChosen }: Wheel) {
  const [turn] = useState(() => new Animated.Value(value * wheelRowHeight));
  const [row, setRow] = useState(value);
  const aim = useRef(value);
  const isReduced = useReducedMotion();

  const numberOf = (row: number) => ((row % count) + count) % count;
  const turnTo = (next: number) => {
    aim.current = next;
    const duration = isReduced ? 0 : 300;
    const toValue = next * wheelRowHeight;
    Animated.timing(turn, {
      toValue,
      duration,
      easing: curves.arrive,
      useNativeDriver: false,
    }).start();
  };
  const choose = (next: number) => {
    turnTo(next);
    onChosen(numberOf(next));
  };
  const step = (by: 1 | -1) => choose(aim.current + by);
  const latest = useRef(choose);

  // If the chosen number wasn't accepted, turns to `value` on the shortest way.
  useLayoutEffect(() => {
    latest.current = choose;
    const way = numberOf(value - aim.current);
    if (way !== 0) turnTo(aim.current + (way * 2 > count ? way - count : way));
  });

  useEffect(() => {
    const listener = turn.addListener(({ value }) => setRow(Math.round(value / wheelRowHeight)));
    return () => {
      turn.removeListener(listener);
      turn.stopAnimation();
    };
  }, [turn]);

  const { panHandlers } = useMemo(() => {
    let start = 0;
    const read = (y0: number, moveY: number) => start + y0 - moveY;
    const letGo = (place: number) => latest.current(Math.round(place / wheelRowHeight));
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(4, Math.abs(dx)),
      onPanResponderGrant: () =>
        turn.stopAnimation((place) => {
          start = place;
        }),
      // In browsers `dy` is right for the first swipe only.
      onPanResponderMove: (_, { y0, moveY }) => turn.setValue(read(y0, moveY)),
      onPanResponderRelease: (_, { y0, moveY, vy }) => letGo(read(y0, moveY) - vy * swing),
      onPanResponderTerminate: (_, { y0, moveY }) => letGo(read(y0, moveY)),
    });
  }, [turn]);

  return { turn, row, numberOf, choose, step, panHandlers };
}
