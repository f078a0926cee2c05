import { useEffect, useEffectEvent } from "react";
import { usePageSight } from "@/core/navigation/PageSight";
import { drawTurns } from "@/core/state/DrawTurns";

/**
 * Calls `draw` when it's this view's turn to draw more than the parts that it has, which is to change
 * their number; without a number it has all. A page that nobody sees doesn't keep others waiting.
 */
export function useTurn(parts: number | undefined, draw: () => void, isUrgent = false) {
  const sight = usePageSight();
  const drawNow = useEffectEvent(draw);
  useEffect(() => {
    if (parts === undefined) return;
    return sight.whileShown(() => drawTurns.wait(() => drawNow(), isUrgent));
  }, [sight, parts, isUrgent]);
}
