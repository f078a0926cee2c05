import type { Decimal } from "decimal.js";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { allowsLowOdds, chooseBonusRule, countHighEnough, isKnown } from "./bonusRules";

interface NoticeOfBet {
  /** The backend's code for the kind of bet. */
  readonly dudType: number;
}

/** The bet gets the bonus of this rule with `missingCount` more outcomes. */
export interface CouponBonusNotice extends NoticeOfBet {
  readonly rule: SportBonusRule;
  readonly missingCount: number;
}

export interface CouponTextNotice extends NoticeOfBet {
  /** A text key. */
  readonly text: string;
}

/** A notice on a bonus that is within reach. */
export type CouponNotice = CouponBonusNotice | CouponTextNotice;

/**
 * What is missing for the next accumulator bonus. `odds` are the prices of the outcomes that count
 * towards it.
 */
export function buildBonusNotice(
  rules: readonly SportBonusRule[],
  odds: readonly Decimal[],
): CouponNotice | undefined {
  const rule = findNextRule(rules, odds);
  if (!rule) return undefined;
  const { dudType, minimumSelections } = rule;
  if (!allowsLowOdds(rule, odds)) {
    const isAnyTooLow = odds.some((one) => isKnown(one) && one.lt(rule.minOdds));
    const reason = isAnyTooLow ? "LOW_ODD" : "STARTING_PRICE";
    return { dudType, text: `COUPON.MULTIPLE_BONUS_${reason}_WARNING` };
  }
  // No notice if the outcomes are already enough for the next rule, which may accept lower prices: a bet
  // gets the first rule that it meets.
  const missingCount = minimumSelections - countHighEnough(rule, odds);
  return missingCount > 0 ? { dudType, rule, missingCount } : undefined;
}

function findNextRule(rules: readonly SportBonusRule[], odds: readonly Decimal[]) {
  const met = chooseBonusRule(rules, odds);
  if (met) return rules.find((rule) => rule.minimumSelections > met.maximumSelections);
  const [first] = rules;
  return first && countHighEnough(first, odds) <= first.maximumSelections ? first : undefined;
}
