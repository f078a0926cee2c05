import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, type LayoutChangeEvent, PanResponder } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

/**
 * Lets a row be swiped towards its start by `share` of its width, to reveal what is behind it. A new
 * `id` closes it, since lists recycle their rows.
 */
export function useSwipeAside(id: number, share: number) {
  const towardsStart = useIsRightToLeft() ? 1 : -1;
  const [offset] = useState(() => new Animated.Value(0));
  const width = useRef(0);
  const isAside = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: for each row anew.
  useLayoutEffect(() => {
    isAside.current = false;
    offset.setValue(0);
  }, [offset, id]);

  const motion = useMemo(() => {
    const farthest = () => towardsStart * width.current * share;
    const move = (goesAside: boolean) => {
      isAside.current = goesAside;
      const toValue = goesAside ? farthest() : 0;
      const duration = 200;
      Animated.timing(offset, {
        toValue,
        duration,
        easing: curves.arrive,
        useNativeDriver,
      }).start();
    };
    /** From 0 (closed) to 1 (open). */
    const placeAfter = (dx: number) => {
      const moved = dx / (farthest() || 1) + (isAside.current ? 1 : 0);
      return Math.min(1, Math.max(0, moved));
    };
    const { panHandlers } = PanResponder.create({
      // Vertical drags belong to the list.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dx) > 10 &&
        Math.abs(dx) > 2 * Math.abs(dy) &&
        (isAside.current || dx * towardsStart > 0),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => offset.setValue(placeAfter(dx) * farthest()),
      onPanResponderRelease: (_, { dx, vx }) =>
        move(Math.abs(vx) > 0.3 ? vx * towardsStart > 0 : placeAfter(dx) > 0.5),
      onPanResponderTerminate: () => move(isAside.current),
    });
    return { panHandlers, move };
  }, [offset, towardsStart, share]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    width.current = nativeEvent.layout.width;
  };
  return { ...motion, offset, onLayout };
}
