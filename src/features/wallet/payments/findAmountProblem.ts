import { Decimal } from "decimal.js";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import type { FieldError } from "@/core/forms/FieldValidator";
import { type AmountRules, boundsOf } from "./amountBounds";

/** Why a form can't be sent. */
export interface FieldProblem {
  /** Set if the field doesn't show the reason itself. */
  readonly error?: FieldError;
}

/** Returns `undefined` if the amount is valid. */
export function findAmountProblem(
  amount: Decimal | undefined,
  rules: AmountRules,
): FieldProblem | undefined {
  if (!amount || amount.lte(0)) return {};
  const { minimum, maximum } = boundsOf(rules);
  const isPaidOut = rules.balance !== undefined || rules.withdrawable !== undefined;
  if (minimum && amount.lt(minimum.amount)) {
    return isPaidOut ? { error: problem("LESS_THAN_MIN", minimum.amount, Decimal.ROUND_UP) } : {};
  }
  if (!maximum || amount.lte(maximum.amount)) return undefined;
  // The maximum lies below the minimum, so naming it wouldn't help.
  if (isPaidOut && minimum?.amount.gt(maximum.amount))
    return { error: problem("TOO_LITTLE", minimum.amount, Decimal.ROUND_UP) };
  // The field already shows the method's own maximum.
  if (maximum.owner === "method") return {};
  return { error: problem("MORE_THAN_WITHDRAWABLE", maximum.amount, Decimal.ROUND_DOWN) };
}

/** Rounded so that the named amount can be paid. */
const problem = (name: string, limit: Decimal, rounding: Decimal.Rounding): FieldError => ({
  key: `WITHDRAWAL.AMOUNT_ERROR.${name}`,
  args: { amount: limit.toFixed(shownDecimals(limit), rounding) },
});
