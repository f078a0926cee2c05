import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";

/** Whether a player is logged in, or their saved login is being restored. */
export const useHasPlayerId = (): boolean =>
  useController(UserSessionController, ({ playerId }) => playerId !== "");
