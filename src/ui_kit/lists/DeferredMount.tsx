import { type ReactNode, startTransition, useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

interface Props {
  /** As high as what comes: nothing moves for it. */
  readonly fallback?: ReactNode;
  /** It comes with the page, and the others after it. */
  readonly isFirst?: boolean;
  /** It goes before what the player can't see yet. */
  readonly isUrgent?: boolean;
  readonly children: ReactNode;
}

/** Draws one part of a long page after the other, so that a finger never waits for all of them. */
export function DeferredMount({ fallback = null, isFirst = false, isUrgent, children }: Props) {
  const [isDrawn, setDrawn] = useState(isFirst);
  // React pauses it for a finger. Only what is new may be drawn so: a `FlashList` that gets other rows
  // meanwhile would lose count of them.
  const draw = () => startTransition(() => setDrawn(true));
  useQueuedRender(isDrawn ? undefined : 0, draw, isUrgent);
  return isDrawn ? children : fallback;
}
