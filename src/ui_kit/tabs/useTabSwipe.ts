import { useMemo } from "react";
import { PanResponder } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { taps } from "../buttons/taps";

/** In points. */
const shortestSwipe = 50;

let isSpared = false;

/** Props for horizontally scrolling views inside tabs: touches there don't switch tabs. */
export const noTabSwipe = {
  onTouchStart() {
    isSpared = true;
  },
};

const onTouchOver = () => {
  isSpared = false;
};

/**
 * Pan handlers for the view around the tabs' content: a horizontal swipe opens the next or previous tab.
 * `onSwiped` must be a stable function.
 */
export function useTabSwipe(onSwiped: (step: 1 | -1) => void) {
  const onwards = useIsRightToLeft() ? 1 : -1;
  return useMemo(() => {
    const responder = PanResponder.create({
      // Vertical drags belong to the list.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        !isSpared && Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
      // Not `dx`: in browsers it's only right for the first swipe.
      onPanResponderRelease: (_, { x0, moveX }) => {
        const way = (moveX - x0) * onwards;
        if (Math.abs(way) >= shortestSwipe) taps.act(() => onSwiped(way > 0 ? 1 : -1));
      },
    });
    return { ...responder.panHandlers, onTouchEnd: onTouchOver, onTouchCancel: onTouchOver };
  }, [onSwiped, onwards]);
}
