import type { Decimal } from "decimal.js";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { allowsLowOdds, chooseBonusRule, countHighEnough, isKnown } from "./bonusRules";

interface NoticeOfBet {
  /** The backend's code of the kind of bet that it concerns. */
  readonly dudType: number;
}

/** So many more outcomes bring the bonus of this rule. */
export interface CouponBonusNotice extends NoticeOfBet {
  readonly rule: SportBonusRule;
  readonly missingCount: number;
}

export interface CouponTextNotice extends NoticeOfBet {
  /** A text key. */
  readonly text: string;
}

/** What the slip says of a bonus that is within reach. */
export type CouponNotice = CouponBonusNotice | CouponTextNotice;

/** What keeps outcomes with these prices from the next bonus, if there is one. */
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
  // None where the next bonus takes lower prices: the bet has the first one that it meets.
  const missingCount = minimumSelections - countHighEnough(rule, odds);
  return missingCount > 0 ? { dudType, rule, missingCount } : undefined;
}

function findNextRule(rules: readonly SportBonusRule[], odds: readonly Decimal[]) {
  const met = chooseBonusRule(rules, odds);
  if (met) return rules.find((rule) => rule.minimumSelections > met.maximumSelections);
  const [first] = rules;
  return first && countHighEnough(first, odds) <= first.maximumSelections ? first : undefined;
}
