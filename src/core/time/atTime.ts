import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "./timers";

/**
 * In ms. Timers stop while a phone sleeps, and can't span a month. So they run for this long at most,
 * then check the clock.
 */
const longestCount = 60_000;

/**
 * Runs the action once, when the clock shows this time: milliseconds since 1970. What came due while the
 * app was in the background runs as soon as the player is back.
 */
export function atTime(time: number, action: () => void): Disposer {
  let stopCounting: Disposer = () => undefined;
  const count = () => {
    stopCounting();
    stopCounting = after(Math.min(Math.max(time - Date.now(), 0), longestCount), look);
  };
  const look = () => {
    if (Date.now() < time) return count();
    dispose();
    action();
  };
  const stopWatching = watchAppVisibility((isVisible) => isVisible && count());
  const dispose = () => {
    stopCounting();
    stopWatching();
  };
  count();
  return dispose;
}
