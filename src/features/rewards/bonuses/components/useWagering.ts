import { useController } from "@/core/state/useController";
import { BonusesController } from "../../BonusesController";
import type { Bonus } from "../Bonus";

/** The player's progress with this bonus. The backend sends it for one bonus only. */
export const useWagering = ({ id, acceptance, type, isOver }: Bonus) =>
  useController(BonusesController, ({ casinoBonusDetails: { value } }) => {
    const isPlayed = acceptance === "active" || acceptance === "claimedButHaveNotMadeDeposit";
    const hasAim = isPlayed && !isOver && type !== "freeDud" && id !== 0;
    return hasAim && value?.bonusId === id ? value : undefined;
  });
