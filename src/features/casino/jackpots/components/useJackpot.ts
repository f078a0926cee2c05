import { useController } from "@/core/state/useController";
import { JackpotController } from "../JackpotController";

/** One jackpot as it stands; nothing once it's gone. */
export const useJackpot = (id: string) =>
  useController(JackpotController, ({ mergedPools }) => mergedPools.get(id));
