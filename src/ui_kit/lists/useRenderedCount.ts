import { useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

/**
 * How many items of a long list to render: at first the visible ones, then `step` more with each turn in
 * the render queue.
 */
export function useRenderedCount(total: number, first: number, step: number): number {
  const [count, setCount] = useState(first);
  useQueuedRender(count < total ? count : undefined, () => setCount(count + step));
  return Math.min(count, total);
}
