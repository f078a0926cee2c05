import { useEffect, useEffectEvent } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { renderQueue } from "@/core/state/RenderQueue";

/**
 * Calls `render` when the render queue reaches this view. `render` should render more, and so change
 * `parts`, which queues the next call; `undefined` means that all is rendered. Hidden pages don't queue,
 * so they delay no others.
 */
export function useQueuedRender(parts: number | undefined, render: () => void, isUrgent = false) {
  const visibility = useViewVisibility();
  const renderNow = useEffectEvent(render);
  useEffect(() => {
    if (parts === undefined) return;
    return visibility.whileShown(() => renderQueue.enqueue(() => renderNow(), isUrgent));
  }, [visibility, parts, isUrgent]);
}
