import { useEffect, useEffectEvent } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";

/**
 * Calls `action` once the player is logged in. It listens to the controller itself: an effect could come
 * too late, since pages for guests may unmount before their next render.
 */
export function useOnLoggedIn(action: () => void) {
  const session = useController(UserSessionController);
  const act = useEffectEvent(action);
  useEffect(() => {
    const stop = session.addListener(() => {
      // During a logout, `isLoggedIn` is still true.
      if (!session.isLoggedIn || session.isLoggingOut) return;
      stop();
      act();
    });
    return stop;
  }, [session]);
}
