import { cmsItem, cmsList } from "@/core/content/cmsSchemas";
import { cmsLoyaltyUrl } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { integer, strippedText } from "@/core/parsing/schemas";

const read = cmsItem({
  id: integer(),
  lpMinId: integer(), // the lowest level that has it
  lpMaxId: integer(), // the highest level that has it
  minOrder: integer(),
  maxOrder: integer(),
  title: strippedText(),
  description: strippedText(),
  info: strippedText(),
});

/** A benefit of certain levels, from the CMS. */
export type SiteBenefit = ReturnType<typeof read>;

export interface LoyaltyBenefit extends SiteBenefit {
  /** The colour of the benefit's group. */
  readonly levelColor: string;
}

const readBenefits = cmsList(read);

export const fetchLoyaltyBenefits = async (signal: AbortSignal) =>
  readBenefits(await fetchCmsList(cmsLoyaltyUrl("benefits"), signal), "loyalty benefits");

/** Repeats a benefit for every group that contains its lowest level, and drops it if there's none. */
export const expandBenefitsByGroup = (
  benefits: readonly SiteBenefit[],
  groups: readonly LoyaltyLevelGroup[],
): readonly LoyaltyBenefit[] =>
  benefits.flatMap((benefit) =>
    groups
      .filter(({ items }) => items.some(({ id }) => id === benefit.lpMinId))
      .map(({ levelColor }) => ({ ...benefit, levelColor })),
  );
