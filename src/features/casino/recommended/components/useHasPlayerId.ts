import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";

/** Whether a player is logged in, or will be once the login of the last run is restored. */
export const useHasPlayerId = (): boolean =>
  useController(UserSessionController, ({ playerId }) => playerId !== "");
