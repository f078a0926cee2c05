import { nameLoyaltyLevel } from "@/core/content/nameLoyaltyLevel";
import { useController } from "@/core/state/useController";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";

/**
 * A level's name: from its group, or from the backend if it's in none. `undefined` until that has
 * loaded.
 */
export function useLevelName(levelId: number | undefined): string | undefined {
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  const levels = useController(LoyaltyBenefitsController, (it) => it.extendedInfo.value?.levels);
  if (levelId === undefined) return undefined;
  return (
    nameLoyaltyLevel(groups, levelId) ??
    (levels?.find(({ id }) => id === levelId)?.name || undefined)
  );
}
