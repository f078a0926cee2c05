import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, PanResponder } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

interface Options {
  readonly axis: "x" | "y";
  /** The direction in which the view leaves the screen: with the axis or against it. */
  readonly outwards: 1 | -1;
  /** The distance at which the view is off the screen. */
  readonly length: () => number;
  /** Whether a drag that began at this height of the screen counts; by default any does. */
  readonly canPullFrom?: (y: number) => boolean;
  readonly onAway: () => void;
}

/** The speed from which a swipe dismisses the view, in points per millisecond. */
const quick = 0.5;

/**
 * Swipe to dismiss: lets a view be dragged off the screen. Released too early, it returns; a fast swipe
 * dismisses it from anywhere.
 */
export function useSwipeAway(options: Options) {
  const { axis, outwards } = options;
  const [drag] = useState(() => new Animated.Value(0));
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  // Memoised: a responder remembers where the drag began.
  const responder = useMemo(() => {
    const comeBack = () =>
      Animated.timing(drag, {
        toValue: 0,
        duration: 200,
        easing: curves.arrive,
        useNativeDriver,
      }).start();
    return PanResponder.create({
      // Drags across the axis belong to the view's children.
      onMoveShouldSetPanResponderCapture: ({ nativeEvent }, { dx, dy }) => {
        const [along, across] = axis === "x" ? [dx, dy] : [dy, dx];
        const { canPullFrom = () => true } = latest.current;
        const isMeant = along * outwards > 10 && Math.abs(along) > 2 * Math.abs(across);
        return isMeant && canPullFrom(nativeEvent.pageY - dy);
      },
      onPanResponderMove: (_, { dx, dy }) =>
        drag.setValue(outwards * Math.max(0, (axis === "x" ? dx : dy) * outwards)),
      onPanResponderRelease: (_, { dx, dy, vx, vy }) => {
        const [way, speed] = axis === "x" ? [dx, vx] : [dy, vy];
        const { length, onAway } = latest.current;
        const pace = speed * outwards;
        // A fast move back before the release cancels.
        const isFar = way * outwards > length() / 3 && pace > -quick;
        if (isFar || pace > quick) onAway();
        else comeBack();
      },
      onPanResponderTerminate: comeBack,
    });
  }, [drag, axis, outwards]);
  return { drag, panHandlers: responder.panHandlers };
}
