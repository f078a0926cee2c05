import { formatExactly } from "@/core/formats/formatExactly";
import { isCounterOffer } from "./counterOffer";
import type { DudCard, Problem } from "./DudCard";
import { formatMinStake } from "./formatMinStake";
import { minimumCounterOffer } from "./validateStake";

export function stakeFieldHint(card: DudCard): Problem {
  if (card.edited) return { key: "ADDITIONAL_AMOUNT_FIELD.HINT" };
  const min_amount = isCounterOffer(card)
    ? formatExactly(minimumCounterOffer(), 0)
    : formatMinStake();
  return { key: "DUD_INPUT_FIELD.HINT", arguments: { min_amount } };
}
