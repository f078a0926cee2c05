import { type ReactNode, startTransition, useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

interface Props {
  /** Shown until the children mount. Give it their height, so that the layout doesn't shift. */
  readonly fallback?: ReactNode;
  /** Mounts with the page, not later. */
  readonly isFirst?: boolean;
  /** For visible content: mounts before what is still off the screen. */
  readonly isUrgent?: boolean;
  readonly children: ReactNode;
}

/**
 * Mounts its children later, in the render queue: the parts of a long page then mount one after the
 * other, and touches aren't blocked.
 */
export function DeferredMount({ fallback = null, isFirst = false, isUrgent, children }: Props) {
  const [isMounted, setMounted] = useState(isFirst);
  // A transition, so that React can interrupt it for touches. Use it for mounting only: a `FlashList`
  // whose rows change during a transition loses track of them.
  const mount = () => startTransition(() => setMounted(true));
  useQueuedRender(isMounted ? undefined : 0, mount, isUrgent);
  return isMounted ? children : fallback;
}
