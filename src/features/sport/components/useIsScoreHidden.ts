import type { GameFields } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { isHiddenFromGuests } from "./teamScore";

/** Whether the player sees that there is a score, but not which. */
export function useIsScoreHidden(game: GameFields | undefined): boolean {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return !isLoggedIn && game !== undefined && isHiddenFromGuests(game);
}
