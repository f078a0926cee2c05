import { Decimal } from "decimal.js";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import type { FieldError } from "@/core/forms/FieldValidator";

export interface AmountRules {
  /** As the method writes them: "No Limit", or nothing, is none. */
  readonly minimum: string;
  readonly maximum: string;
  /** What is paid out can't be more than there is, and than may leave. */
  readonly balance?: Amount;
  readonly withdrawable?: Amount;
}

/** Why a form can't be sent. */
export interface FieldProblem {
  /** Where there is more to say than what the field shows by itself. */
  readonly error?: FieldError;
}

/** Why an amount can't be paid; nothing when it can. */
export function findAmountProblem(
  amount: Decimal | undefined,
  rules: AmountRules,
): FieldProblem | undefined {
  if (!amount || amount.lte(0)) return {};
  const { minimum, maximum } = boundsOf(rules);
  const isPaidOut = rules.balance !== undefined || rules.withdrawable !== undefined;
  if (minimum && amount.lt(minimum)) {
    return isPaidOut ? { error: problem("LESS_THAN_MIN", minimum, Decimal.ROUND_UP) } : {};
  }
  if (!maximum || amount.lte(maximum)) return undefined;
  // To name the most would lead nowhere: that can't be paid either.
  if (isPaidOut && minimum?.gt(maximum))
    return { error: problem("TOO_LITTLE", minimum, Decimal.ROUND_UP) };
  // The method's own bound speaks for itself.
  const isOwn = readLimit(rules.maximum)?.eq(maximum);
  return isOwn ? {} : { error: problem("MORE_THAN_WITHDRAWABLE", maximum, Decimal.ROUND_DOWN) };
}

/** Rounded so that the named amount can be paid. */
const problem = (name: string, limit: Decimal, rounding: Decimal.Rounding): FieldError => ({
  key: `WITHDRAWAL.AMOUNT_ERROR.${name}`,
  args: { amount: limit.toFixed(shownDecimals(limit), rounding) },
});

/** What an amount lies between, as its field shows it. */
export function boundsOf({ minimum, maximum, balance, withdrawable }: AmountRules) {
  const most = [readLimit(maximum), readAmount(balance), readAmount(withdrawable)];
  const limits = most.filter((limit) => limit !== undefined);
  return {
    minimum: readLimit(minimum),
    maximum: limits.length > 0 ? Decimal.min(...limits) : undefined,
  };
}

/** 0 is none, and so is one that can't be read: better the backend refuses than that nobody can pay. */
export function readLimit(text: string): Decimal | undefined {
  const limit = readAmount(text.replace(/\s/g, ""));
  return limit?.isZero() ? undefined : limit;
}
