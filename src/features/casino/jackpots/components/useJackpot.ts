import { useController } from "@/core/state/useController";
import { JackpotController } from "../JackpotController";

/** One jackpot as it is now; `undefined` once it's gone. */
export const useJackpot = (id: string) =>
  useController(JackpotController, ({ mergedPools }) => mergedPools.get(id));
