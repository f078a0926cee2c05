import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";

/** Whether the phone remembers a player who will be logged in as soon as there's a connection. */
export const usePlayerExpected = (): boolean =>
  useController(UserSessionController, ({ isPlayerExpected }) => isPlayerExpected);
