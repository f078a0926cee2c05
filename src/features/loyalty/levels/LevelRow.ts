import type { Decimal } from "decimal.js";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import type { BackendLoyaltyLevel, ExtendedLoyaltyInfo } from "./ExtendedLoyaltyInfo";

export interface LevelRow extends BackendLoyaltyLevel {
  /** The bonus for reaching the level, in the player's currency. */
  readonly bonus?: Decimal;
  /** The level's number within its group. */
  readonly order?: number;
}

/** The backend's levels from a group's first to its last; empty if it doesn't know either of them. */
export function findLevelRows(
  { items, first, last }: LoyaltyLevelGroup,
  { levels, levelUpBonuses }: Pick<ExtendedLoyaltyInfo, "levels" | "levelUpBonuses">,
  currency: string,
): readonly LevelRow[] {
  const bounds = [first, last].map(({ id }) => levels.findIndex((level) => level.id === id));
  if (bounds.includes(-1)) return [];
  return levels.slice(Math.min(...bounds), Math.max(...bounds) + 1).map((level) => {
    const bonus = levelUpBonuses.findLast(
      ({ levelId, currency: of }) => levelId === level.id && of === currency,
    )?.amount;
    const order = items.find(({ id }) => id === level.id)?.order;
    return { ...level, bonus: bonus?.isZero() ? undefined : bonus, order };
  });
}
