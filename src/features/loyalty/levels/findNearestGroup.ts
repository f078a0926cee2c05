import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";

/**
 * The group whose picture stands for the player's level. If no group contains the level: the last group
 * if the level is above all of them, otherwise the first. `undefined` only if there are no groups.
 */
export function findNearestGroup(
  groups: readonly LoyaltyLevelGroup[],
  levelId: number,
): LoyaltyLevelGroup | undefined {
  const last = groups.at(-1);
  if (last && levelId > last.last.id) return last;
  return groups.find(({ first, last }) => first.id <= levelId && levelId <= last.id) ?? groups[0];
}

/** The next higher group, or the highest itself. Without a current group: the lowest. */
export const findNextGroup = (
  groups: readonly LoyaltyLevelGroup[],
  current: LoyaltyLevelGroup | undefined,
): LoyaltyLevelGroup | undefined =>
  current ? (groups[groups.indexOf(current) + 1] ?? current) : groups[0];
