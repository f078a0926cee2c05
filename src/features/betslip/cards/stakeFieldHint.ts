import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "@/core/formats/formatAmount";
import { isCounterOffer } from "./counterOffer";
import type { DudCard, Problem } from "./DudCard";
import { minimumCounterOffer } from "./validateStake";

/** What a stake field says while it's empty. */
export function stakeFieldHint(card: DudCard): Problem {
  if (card.edited) return { key: "ADDITIONAL_AMOUNT_FIELD.HINT" };
  const decimals = brandValues.groupedDecimalAmounts ? 0 : 2;
  const min_amount = isCounterOffer(card)
    ? minimumCounterOffer().toFixed()
    : formatAmount(minStakeForCurrency(), { decimals });
  return { key: "DUD_INPUT_FIELD.HINT", arguments: { min_amount } };
}
