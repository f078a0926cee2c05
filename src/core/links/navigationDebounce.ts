import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Taps on content that follow each other this quickly are one. */
const shortestPause = 500;
/** Whoever forgets to release it doesn't stop the player for longer. */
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

/** The tap has led where it leads. */
export function releaseNavigationDebounce() {
  endHold?.();
  endHold = undefined;
}

export function resetNavigationDebounce() {
  releaseNavigationDebounce();
  lastStart = Number.NEGATIVE_INFINITY;
}
