/*
 * Labels a group with its name and the aliases of its first and last level, or with one alias if
 * both are the same object.
 */
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { nameLoyaltyGroup } from "@/core/content/nameLoyaltyLevel";

/** "Gold 5–8" */
export function formatGroupRange(group: LoyaltyLevelGroup): string {
  const { first, last } = group;
  const range = first === last ? first.alias : `${first.alias}–${last.alias}`;
  return `${nameLoyaltyGroup(group)} ${range}`;
}
