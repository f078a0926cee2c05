import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";

/** Whether the phone remembers a player whose login is about to be restored. */
export const usePlayerExpected = (): boolean =>
  useController(UserSessionController, ({ isPlayerExpected }) => isPlayerExpected);
