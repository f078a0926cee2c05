import { useEffect, useEffectEvent } from "react";
import { after } from "@/core/time/timers";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";

/**
 * Loads whenever the page gains focus. The backend pushes no new bonuses, and on another page the player
 * may have made a deposit for one, or played with it.
 */
export function useReloadOnFocus(load: () => void) {
  const isFocused = useIsPageFocused();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    // Renders the page first: a list that starts to load would render it again.
    if (isFocused) return after(50, loadNow);
  }, [isFocused]);
}
