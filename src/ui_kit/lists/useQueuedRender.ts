import { useEffect, useEffectEvent } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { renderQueue } from "@/core/state/RenderQueue";

/**
 * Calls `draw` when the render queue reaches this view. `draw` should render more, and so change
 * `parts`, which queues the next call; `undefined` means that all is rendered. Hidden pages don't queue,
 * so they delay no others.
 */
export function useQueuedRender(parts: number | undefined, draw: () => void, isUrgent = false) {
  const visibility = useViewVisibility();
  const drawNow = useEffectEvent(draw);
  useEffect(() => {
    if (parts === undefined) return;
    return visibility.whileShown(() => renderQueue.enqueue(() => drawNow(), isUrgent));
  }, [visibility, parts, isUrgent]);
}
