import { useMemo } from "react";
import { PanResponder } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameMarkets } from "../../event/GameMarkets";

/** So far a finger has to go. */
const shortestSwipe = 50;

/** A swipe across the markets leads to those of the next tab, or of the one before. */
export function useTabSwipe(markets: GameMarkets) {
  const onwards = useIsRightToLeft() ? 1 : -1;
  return useMemo(() => {
    const responder = PanResponder.create({
      // Up and down belongs to the list.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
      // In browsers `dx` is right for the first swipe only.
      onPanResponderRelease: (_, { x0, moveX }) => {
        const way = (moveX - x0) * onwards;
        const next = markets.selectedIndex + Math.sign(way);
        const isPossible = markets.marketSearchText === "" && next in markets.groups;
        if (Math.abs(way) >= shortestSwipe && isPossible) markets.selectGroup(next);
      },
    });
    return responder.panHandlers;
  }, [markets, onwards]);
}
