import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { usePlayerExpected } from "./usePlayerExpected";

/**
 * Whether somebody is logged in, or will be in a moment. For what only players have: if it came with
 * them, it would push away what guests have, too.
 */
export function useIsLoggedInOrExpected(): boolean {
  const isExpected = usePlayerExpected();
  return useController(UserSessionController, (session) => session.isLoggedIn) || isExpected;
}
