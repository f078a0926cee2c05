import { nameLoyaltyLevel } from "@/core/content/nameLoyaltyLevel";
import { useController } from "@/core/state/useController";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";

/** What a level is called: by the backend, where no group holds it. Nobody may know it yet. */
export function useLevelName(levelId: number | undefined): string | undefined {
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  const levels = useController(LoyaltyBenefitsController, (it) => it.extendedInfo.value?.levels);
  if (levelId === undefined) return undefined;
  return (
    nameLoyaltyLevel(groups, levelId) ??
    (levels?.find(({ id }) => id === levelId)?.name || undefined)
  );
}
