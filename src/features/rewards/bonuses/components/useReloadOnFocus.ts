import { useEffect, useEffectEvent } from "react";
import { after } from "@/core/time/timers";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";

/**
 * Loads whenever the page comes to the top. Nobody tells the app of a new bonus, and on a page above the
 * player may have paid in for one, or played with it.
 */
export function useReloadOnFocus(load: () => void) {
  const isFocused = useIsPageFocused();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    // The page is to be drawn first: a list that loads is another one.
    if (isFocused) return after(50, loadNow);
  }, [isFocused]);
}
