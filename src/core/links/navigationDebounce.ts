import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** In ms. Faster taps on content are ignored. */
const shortestPause = 500;
/** Timeout in ms, in case a caller forgets to release it. */
const longestHold = 3000;

let lastStart = Number.NEGATIVE_INFINITY;
let endHold: Disposer | undefined;

/**
 * Whether a tap on content may lead somewhere now. Content lies closely together, and a burst of taps
 * would open several pages.
 */
export function acquireNavigationDebounce(): boolean {
  const now = performance.now();
  if (endHold || now - lastStart < shortestPause) return false;
  lastStart = now;
  endHold = after(longestHold, releaseNavigationDebounce);
  return true;
}

/** Call it once the tap has opened its page. */
export function releaseNavigationDebounce() {
  endHold?.();
  endHold = undefined;
}

export function resetNavigationDebounce() {
  releaseNavigationDebounce();
  lastStart = Number.NEGATIVE_INFINITY;
}
