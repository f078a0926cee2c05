/*
 * Opens a selection sheet with one translated option for each card filter and hands the player's
 * choice to the controller.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { cardFilters, type LoyaltyBenefitsController } from "../LoyaltyBenefitsController";

const labels = {
  all: "LOYALTY_V2.FILTER.ALL",
  available: "LOYALTY_V2.FILTER.AVAILABLE",
  notAvailable: "LOYALTY_V2.FILTER.NOT_AVAILABLE",
} as const;

/** Lets the player say which benefits they want to see. */
export async function chooseCardFilter(
  loyalty: Pick<LoyaltyBenefitsController, "cardFilter" | "setCardFilter">,
) {
  const chosen = await openSheet("SelectPage", {
    title: translate("LOYALTY_V2.FILTER.TITLE"),
    options: cardFilters.map((filter) => translate(labels[filter])),
    selected: cardFilters.indexOf(loyalty.cardFilter),
  });
  // The sheet answers with an index, and the options were built in the order of cardFilters, so
  // the same index finds the filter. Undefined leaves the current filter as it is.
  const filter = chosen === undefined ? undefined : cardFilters[chosen];
  if (filter) loyalty.setCardFilter(filter);
}
