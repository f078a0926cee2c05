import { useEffect, useEffectEvent } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";

/** At the moment itself: a page for guests may be taken away right after, before it's drawn once more. */
export function useOnLoggedIn(action: () => void) {
  const session = useController(UserSessionController);
  const act = useEffectEvent(action);
  useEffect(() => {
    const stop = session.addListener(() => {
      // A login that is ending isn't the one that the page waits for.
      if (!session.isLoggedIn || session.isLoggingOut) return;
      stop();
      act();
    });
    return stop;
  }, [session]);
}
