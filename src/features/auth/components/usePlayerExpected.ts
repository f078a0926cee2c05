import { useEffect, useState } from "react";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { UserSessionController } from "../UserSessionController";

/** A login that takes longer to come back than this may as well be typed. */
const patience = 15_000;

/** Whether the phone remembers a player who will be logged in as soon as there's a connection. */
export function usePlayerExpected(): boolean {
  const isRemembered = useController(
    UserSessionController,
    ({ isLoggedIn, playerId }) => !isLoggedIn && Boolean(playerId),
  );
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (isRemembered) return after(patience, () => setLate(true));
  }, [isRemembered]);
  return isRemembered && !isLate;
}
