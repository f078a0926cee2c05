import { Decimal } from "decimal.js";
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

interface AmountProblem {
  /** Where there is more to say than the bounds that stand beside the field. */
  readonly error?: FieldError;
}

/** Why an amount can't be paid; nothing when it can. */
export function findAmountProblem(
  amount: Decimal | undefined,
  rules: AmountRules,
): AmountProblem | undefined {
  if (!amount || amount.lte(0)) return {};
  const minimum = readLimit(rules.minimum);
  const maximum = readLimit(rules.maximum);
  const withdrawable = readAmount(rules.withdrawable);
  const isPaidOut = rules.balance !== undefined || withdrawable !== undefined;
  if (minimum && amount.lt(minimum)) {
    return isPaidOut ? { error: problem("LESS_THAN_MIN", minimum) } : {};
  }
  if (withdrawable && amount.gt(withdrawable)) {
    return { error: problem("MORE_THAN_WITHDRAWABLE", withdrawable) };
  }
  const balance = readAmount(rules.balance);
  return (maximum && amount.gt(maximum)) || (balance && amount.gt(balance)) ? {} : undefined;
}

const problem = (name: string, limit: Decimal): FieldError => ({
  key: `WITHDRAWAL.AMOUNT_ERROR.${name}`,
  args: { amount: limit.toFixed(2) },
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

/** One that can't be read is none: better the backend refuses than that nobody can pay. */
export const readLimit = (text: string): Decimal | undefined => readAmount(text.replace(/\s/g, ""));
