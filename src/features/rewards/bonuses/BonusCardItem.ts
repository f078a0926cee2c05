import type { Bonus } from "./Bonus";
import { canConvertToMoney } from "./cashOutValue";

/** What the player can do with a bonus. */
export interface BonusCardItem {
  readonly canClaim: boolean;
  /** A free bet can be sold. */
  readonly canCashOut: boolean;
  readonly canCancel: boolean;
  readonly needsDeposit: boolean;
}

export function bonusCardItem(bonus: Bonus): BonusCardItem {
  const { canAccept, acceptance, type, isOver, isLongOver } = bonus;
  const isClaimed = acceptance === "active" || acceptance === "claimedButHaveNotMadeDeposit";
  const isFreeDud = type === "freeDud";
  return {
    canClaim: canAccept && !isLongOver,
    canCashOut: canConvertToMoney(bonus),
    canCancel: isClaimed && !isFreeDud && !isLongOver,
    // Nobody should deposit for an expired bonus.
    needsDeposit: !isOver && acceptance === "claimedButHaveNotMadeDeposit" && !isFreeDud,
  };
}
