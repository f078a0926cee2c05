import { formatExactly } from "@/core/formats/formatExactly";
import { isCounterOffer } from "./counterOffer";
import type { DudCard, Problem } from "./DudCard";
import { minimumCounterOffer } from "./validateStake";
import { writeLeastStake } from "./writeLeastStake";

export function stakeFieldHint(card: DudCard): Problem {
  if (card.edited) return { key: "ADDITIONAL_AMOUNT_FIELD.HINT" };
  const min_amount = isCounterOffer(card)
    ? formatExactly(minimumCounterOffer(), 0)
    : writeLeastStake();
  return { key: "DUD_INPUT_FIELD.HINT", arguments: { min_amount } };
}
