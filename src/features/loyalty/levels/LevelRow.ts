import type { Decimal } from "decimal.js";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import type { BackendLoyaltyLevel, ExtendedLoyaltyInfo } from "./ExtendedLoyaltyInfo";

export interface LevelRow extends BackendLoyaltyLevel {
  /** What players get on reaching it, in their currency. */
  readonly bonus?: Decimal;
  /** Its place in its group. */
  readonly order?: number;
}

/** The levels of a group as the backend has them: none where it doesn't know the first or the last. */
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
