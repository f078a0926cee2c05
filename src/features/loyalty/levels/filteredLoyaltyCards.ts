/*
 * Selects benefits by whether the player's level lies within their range, both ends included.
 */
import type { LoyaltyBenefitsController } from "../LoyaltyBenefitsController";
import type { LoyaltyBenefit } from "./LoyaltyBenefit";

export const isAvailable = (
  { lpMinId, lpMaxId }: Pick<LoyaltyBenefit, "lpMinId" | "lpMaxId">,
  levelId: number,
) => lpMinId <= levelId && levelId <= lpMaxId;

/** The benefits that match the filter. */
export function filteredLoyaltyCards({
  benefits,
  cardFilter,
  levelId,
}: Pick<LoyaltyBenefitsController, "benefits" | "cardFilter" | "levelId">) {
  if (cardFilter === "all") return benefits;
  // Any filter other than "available" keeps the opposite: at level 3, a benefit for levels 5 to 8
  // gives false, which equals false, so it stays.
  return benefits.filter(
    (benefit) => isAvailable(benefit, levelId) === (cardFilter === "available"),
  );
}
