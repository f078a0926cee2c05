import { useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

/** How many items of a long row or column to draw by now: at first those in sight, then `step` more each turn. */
export function useRenderedCount(total: number, first: number, step: number): number {
  const [count, setCount] = useState(first);
  useQueuedRender(count < total ? count : undefined, () => setCount(count + step));
  return Math.min(count, total);
}
