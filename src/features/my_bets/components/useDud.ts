import type { DudRecord } from "@/core/bets/DudRecord";
import { useController } from "@/core/state/useController";
import { MyBetsController } from "../MyBetsController";

/** A placed bet as it is at this moment; nothing once it has left the list. Redraws with it alone. */
export const useDud = (dudId: number): DudRecord | undefined =>
  useController(MyBetsController, (myBets) => myBets.find(dudId));
