import { useEffect, useEffectEvent } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { renderQueue } from "@/core/state/RenderQueue";

/**
 * Calls `draw` when it's this view's turn to draw more than the parts that it has, which is to change
 * their number; without a number it has all. A page that nobody sees doesn't keep others waiting.
 */
export function useQueuedRender(parts: number | undefined, draw: () => void, isUrgent = false) {
  const visibility = useViewVisibility();
  const drawNow = useEffectEvent(draw);
  useEffect(() => {
    if (parts === undefined) return;
    return visibility.whileShown(() => renderQueue.enqueue(() => drawNow(), isUrgent));
  }, [visibility, parts, isUrgent]);
}
