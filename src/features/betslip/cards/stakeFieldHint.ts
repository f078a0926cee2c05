import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { isCounterOffer } from "./counterOffer";
import type { DudCard, Problem } from "./DudCard";
import { minimumCounterOffer } from "./validateStake";

/** What a stake field says while it's empty. */
export function stakeFieldHint(card: DudCard): Problem {
  if (card.edited) return { key: "ADDITIONAL_AMOUNT_FIELD.HINT" };
  const decimals = brandValues.groupedDecimalAmounts ? 0 : 2;
  const min_amount = isCounterOffer(card)
    ? formatExactly(minimumCounterOffer(), 0)
    : formatAmount(minStakeForCurrency(), { decimals });
  return { key: "DUD_INPUT_FIELD.HINT", arguments: { min_amount } };
}
