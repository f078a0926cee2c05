import { useState } from "react";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { after } from "@/core/time/timers";

/**
 * In ms. After this time on a page, the player has begun to read or to tap, and the page mustn't move.
 */
const usualSettleTime = 1000;

/**
 * Whether something above a page may show. If it arrives late, it would push the page away under the
 * player's finger, so it waits until they have looked at another tab or page. Pages that open later show
 * it from the start.
 */
export function useQuietEntry(isThere: boolean, settleTime = usualSettleTime): boolean {
  const [isSettled, setSettled] = useState(false);
  const [isIn, setIn] = useState(isThere);
  useWhileUncovered(() => {
    const stop = after(settleTime, () => setSettled(true));
    return () => {
      stop();
      setSettled(false);
    };
  });
  if (isIn !== isThere && (isIn || !isSettled)) setIn(isThere);
  return isIn && isThere;
}
