import { Decimal } from "decimal.js";
import type { DudType } from "@/core/config/couponTabs";
import { formatMoney } from "@/core/formats/formatMoney";
import { readAmount } from "@/core/formats/readAmount";
import type { BetslipContext } from "../BetslipContext";
import type { BetslipSelection } from "../BetslipSelection";
import { createCard, type DudCard, type Problem } from "../cards/DudCard";
import { validateStake } from "../cards/validateStake";

interface SeparateBet {
  readonly type: DudType;
  readonly selections?: readonly BetslipSelection[];
  readonly betCount?: number;
  /** As the player typed it. */
  readonly stake: string;
  /** `undefined`: no limit. */
  readonly maxStake?: Decimal;
}

/**
 * A bet that is never in the slip, as a card, so that the same checks and sums apply to it. It's paid
 * from the main balance.
 */
export function createSeparateBet(bet: SeparateBet, context: BetslipContext): DudCard {
  const { type, selections = [], betCount = 1, stake, maxStake } = bet;
  const balance = { parameterType: "targetBalanceSwitcher", visible: true, enabled: true } as const;
  const card = { ...createCard(type, selections), betCount, stake, switchers: [balance] };
  const stakeProblem =
    stake === "" ? undefined : (findTooHigh(stake, maxStake) ?? validateStake(context, card));
  return { ...card, stakeProblem };
}

function findTooHigh(stake: string, max?: Decimal): Problem | undefined {
  if (!max?.lt(readAmount(stake) ?? new Decimal(0))) return undefined;
  const maxSum = formatMoney(max);
  return { key: "COUPON.VALIDATION.MAX_DUD_ERROR", arguments: { maxSum } };
}
