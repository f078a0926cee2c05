import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";

/** By then the player has begun to read, or to tap. */
const settleTime = 1000;

/**
 * Whether something above a page may show. What comes late would push the page away from under the
 * player's finger, so it waits until they have looked at another tab. Other pages open with it.
 */
export function useQuietEntry(isThere: boolean): boolean {
  const isPageShown = useIsPageShown();
  const [isSettled, setSettled] = useState(false);
  const [isIn, setIn] = useState(isThere);
  useEffect(() => {
    setSettled(false);
    if (isPageShown) return after(settleTime, () => setSettled(true));
  }, [isPageShown]);
  if (isIn !== isThere && (isIn || !isSettled)) setIn(isThere);
  return isIn && isThere;
}
