import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { KeptAnswer } from "./KeptAnswer";
import type { TreeSubscription } from "./TreeSubscription";

/** Milliseconds. Each failure doubles the pause: a backend under load needs fewer questions. */
const firstPause = 30_000;
const longestPause = 20 * 60_000;

/**
 * Asks again after an error, until there is an answer. For data that are hidden without one, or only
 * mark something else: there the player has no button to try again. `ask` is for what isn't watched.
 */
export function keepTrying(
  data: TreeSubscription | KeptAnswer<unknown>,
  ask = () => data.refresh(),
): End {
  let pause = firstPause;
  let stopWaiting: End = () => {};
  const tryAgain = () => {
    pause = Math.min(2 * pause, longestPause);
    ask();
  };
  const stopListening = data.addListener(() => {
    stopWaiting();
    if (data.status === "loaded") pause = firstPause;
    if (data.status === "error") stopWaiting = after(pause, tryAgain);
  });
  return () => {
    stopWaiting();
    stopListening();
  };
}
