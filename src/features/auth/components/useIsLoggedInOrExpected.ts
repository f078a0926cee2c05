import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { usePlayerExpected } from "./usePlayerExpected";

/**
 * Whether a player is logged in, or their login is being restored. For sections that only players have:
 * appearing later, they would push the rest of the page down.
 */
export function useIsLoggedInOrExpected(): boolean {
  const isExpected = usePlayerExpected();
  return useController(UserSessionController, (session) => session.isLoggedIn) || isExpected;
}
