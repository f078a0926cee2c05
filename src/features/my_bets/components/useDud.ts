import type { DudRecord } from "@/core/bets/DudRecord";
import { useController } from "@/core/state/useController";
import { MyBetsController } from "../MyBetsController";

/** A placed bet, `undefined` if it's no longer in the list. Re-renders only when this bet changes. */
export const useDud = (dudId: number): DudRecord | undefined =>
  useController(MyBetsController, (myBets) => myBets.find(dudId));
