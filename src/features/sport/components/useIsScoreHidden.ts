/*
 * Combines the login state with the site's rules for competitions, and renders again when the
 * player logs in or out. Without a game, nothing counts as hidden.
 */
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { type InCompetition, isHiddenFromGuests } from "./teamScore";

/** Whether the score is hidden from the current guest. */
export function useIsScoreHidden(game: InCompetition | undefined): boolean {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return !isLoggedIn && game !== undefined && isHiddenFromGuests(game);
}
