import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, PanResponder } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

interface Options {
  readonly axis: "x" | "y";
  /** The way out of sight: along the axis, or against it. */
  readonly outwards: 1 | -1;
  /** How far it is until nothing is seen any more. */
  readonly length: () => number;
  /** Whether a finger that came down at this height of the screen may pull; otherwise any may. */
  readonly canPullFrom?: (y: number) => boolean;
  readonly onAway: () => void;
}

/** Points in a millisecond. */
const quick = 0.5;

/**
 * Lets the finger pull a view out of sight. Let go too early, the view comes back; a quick swipe
 * sends it away from anywhere.
 */
export function useSwipeAway(options: Options) {
  const { axis, outwards } = options;
  const [drag] = useState(() => new Animated.Value(0));
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  // One for the whole way of a finger: it remembers where that began.
  const responder = useMemo(() => {
    const comeBack = () =>
      Animated.timing(drag, {
        toValue: 0,
        duration: 200,
        easing: curves.arrive,
        useNativeDriver,
      }).start();
    return PanResponder.create({
      // Across belongs to what lies on the view.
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
        // Whoever turns round on the way has thought better of it.
        const isFar = way * outwards > length() / 3 && pace > -quick;
        if (isFar || pace > quick) onAway();
        else comeBack();
      },
      onPanResponderTerminate: comeBack,
    });
  }, [drag, axis, outwards]);
  return { drag, panHandlers: responder.panHandlers };
}
