import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from "react";
import { Animated, PanResponder } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { changeTime, curves } from "@/ui_kit/motion/curves";
import type { SwipeDirection } from "../swipe/SwipeDeckController";

export interface CardFlight {
  /** Width of the screen. The card leaves if it's dragged by more than half of it. */
  readonly width: number;
  /** The direction in which the card should fly away. */
  readonly leaving: SwipeDirection | undefined;
  /** Whether the card was skipped, and should return from where it went. */
  readonly comesBack: boolean;
  /** Called when the card is released far enough out. If it returns false, the card goes back. */
  readonly onSwipe: (direction: SwipeDirection) => boolean;
  readonly onGone: () => void;
}

/** Drags the card with the finger, and animates it off the screen and back. */
export function useCardFlight(flight: CardFlight) {
  const { width, leaving, comesBack, onGone } = flight;
  const isReduced = useReducedMotion();
  const toEnd = useIsRightToLeft() ? -1 : 1;
  const [drag] = useState(() => new Animated.ValueXY({ x: comesBack ? -toEnd * width : 0, y: 0 }));
  const latest = useRef({ ...flight, toEnd });
  useLayoutEffect(() => {
    latest.current = { ...flight, toEnd };
  });

  const move = useEffectEvent((x: number, onEnd?: () => void) => {
    const duration = isReduced ? 0 : changeTime;
    const easing = x === 0 ? curves.arrive : curves.leave;
    const motion = Animated.timing(drag.x, { toValue: x, duration, easing, useNativeDriver });
    motion.start(({ finished }) => finished && onEnd?.());
    return () => motion.stop();
  });
  useEffect(() => {
    if (leaving) return move((leaving === "end" ? toEnd : -toEnd) * 1.5 * width, onGone);
  }, [leaving, toEnd, width, onGone]);
  useEffect(() => {
    if (comesBack) return move(0);
  }, [comesBack]);

  const responder = useMemo(() => {
    const goHome = () =>
      Animated.timing(drag, {
        toValue: { x: 0, y: 0 },
        duration: changeTime,
        easing: curves.arrive,
        useNativeDriver,
      }).start();
    return PanResponder.create({
      // Only horizontal drags move the card. Vertical ones are left to the page, and taps to the card's
      // content.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        !latest.current.leaving && Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
      onPanResponderMove: (_, { dx, dy }) => drag.setValue({ x: dx, y: dy }),
      onPanResponderRelease: (_, { dx }) => {
        const { width, toEnd, onSwipe } = latest.current;
        const isFarEnough = Math.abs(dx) > width / 2;
        if (!isFarEnough || !onSwipe(dx * toEnd > 0 ? "end" : "start")) goHome();
      },
      onPanResponderTerminate: goHome,
    });
  }, [drag]);
  return { drag, toEnd, panHandlers: responder.panHandlers };
}
