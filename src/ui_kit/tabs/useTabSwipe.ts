import { useMemo } from "react";
import { PanResponder } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

/** So far a finger has to go. */
const shortestSwipe = 50;

let isSpared = false;

/** For what scrolls sideways within the content of tabs: a finger that comes down there swipes no tab. */
export const noTabSwipe = {
  onTouchStart() {
    isSpared = true;
  },
};

const onTouchOver = () => {
  isSpared = false;
};

/**
 * For a view around the content of tabs: a swipe across it leads to the next tab, or to the one before.
 * `onSwiped` is to be the same function each time.
 */
export function useTabSwipe(onSwiped: (step: 1 | -1) => void) {
  const onwards = useIsRightToLeft() ? 1 : -1;
  return useMemo(() => {
    const responder = PanResponder.create({
      // Up and down belongs to the list.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        !isSpared && Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
      // In browsers `dx` is right for the first swipe only.
      onPanResponderRelease: (_, { x0, moveX }) => {
        const way = (moveX - x0) * onwards;
        if (Math.abs(way) >= shortestSwipe) onSwiped(way > 0 ? 1 : -1);
      },
    });
    return { ...responder.panHandlers, onTouchEnd: onTouchOver, onTouchCancel: onTouchOver };
  }, [onSwiped, onwards]);
}
