import { useEffect, useEffectEvent } from "react";
import { useIsOnTop } from "@/shell/popups/useIsOnTop";

/**
 * Loads whenever the page comes to the top. Nobody tells the app of a new bonus, and on a page above the
 * player may have paid in for one, or played with it.
 */
export function useFreshList(load: () => void) {
  const isOnTop = useIsOnTop();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (isOnTop) loadNow();
  }, [isOnTop]);
}
