import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "./timers";

/** Timers stand still while a phone sleeps, and can't count a month. So they count this much, and look again. */
const longestCount = 60_000;

/**
 * Runs the action once, when the clock shows this time: milliseconds since 1970. What came due while the
 * app was out of sight runs as soon as the player is back.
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
