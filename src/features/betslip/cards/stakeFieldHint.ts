/*
 * Chooses the hint of the stake field: a fixed one while a placed bet is edited, otherwise one
 * that names the minimum stake.
 */
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { formatExactly } from "@/core/formats/formatExactly";
import { isCounterOffer } from "./counterOffer";
import type { DudCard, Problem } from "./DudCard";
import { formatMinStake } from "./formatMinStake";
import { minimumCounterOffer } from "./validateStake";

export function stakeFieldHint(card: DudCard): Problem {
  if (card.edited) return { key: "ADDITIONAL_AMOUNT_FIELD.HINT" };
  // The minimum for counter-offers only replaces the general one if it's higher; on a tie, the
  // general one is shown.
  const minOffer = isCounterOffer(card) ? minimumCounterOffer() : undefined;
  const min_amount = minOffer?.gt(minStakeForCurrency())
    ? formatExactly(minOffer, 0)
    : formatMinStake();
  return { key: "DUD_INPUT_FIELD.HINT", arguments: { min_amount } };
}
