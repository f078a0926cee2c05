import { cmsItem, cmsList } from "@/core/content/cmsSchemas";
import { cmsLoyaltyUrl } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { integer, strippedText } from "@/core/parsing/schemas";

const read = cmsItem({
  id: integer(),
  lpMinId: integer(), // the lowest level that has it
  lpMaxId: integer(), // the highest
  minOrder: integer(),
  maxOrder: integer(),
  title: strippedText(),
  description: strippedText(),
  info: strippedText(),
});

/** What players of some levels have more than others, as the site tells it. */
export type SiteBenefit = ReturnType<typeof read>;

export interface LoyaltyBenefit extends SiteBenefit {
  /** Of the group that it belongs to. */
  readonly levelColor: string;
}

const readBenefits = cmsList(read);

export const fetchLoyaltyBenefits = async (signal: AbortSignal) =>
  readBenefits(await fetchCmsList(cmsLoyaltyUrl("benefits"), signal), "loyalty benefits");

/** Each benefit once for every group that holds its lowest level: none for a level that's in no group. */
export const expandBenefitsByGroup = (
  benefits: readonly SiteBenefit[],
  groups: readonly LoyaltyLevelGroup[],
): readonly LoyaltyBenefit[] =>
  benefits.flatMap((benefit) =>
    groups
      .filter(({ items }) => items.some(({ id }) => id === benefit.lpMinId))
      .map(({ levelColor }) => ({ ...benefit, levelColor })),
  );
