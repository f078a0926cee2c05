import { translate } from "@/core/localization/translate";
import { findLoyaltyGroup, type LoyaltyLevelGroup } from "./fetchLoyaltyGroups";

/** The group's name in the player's language: the app has texts for common aliases. */
export function nameLoyaltyGroup({
  alias,
  title,
}: Pick<LoyaltyLevelGroup, "alias" | "title">): string {
  const key = `LOYALTY_GROUP_TITLE.${alias.toUpperCase().replace(/\s/g, "")}`;
  const name = translate(key);
  return name === key ? title || alias : name;
}

/** "Gold 7"; none for a level that's in no group. */
export function nameLoyaltyLevel(
  groups: readonly LoyaltyLevelGroup[],
  levelId: number,
): string | undefined {
  const group = findLoyaltyGroup(groups, levelId);
  const level = group?.items.find(({ id }) => id === levelId);
  return group && level && `${nameLoyaltyGroup(group)} ${level.alias}`;
}
