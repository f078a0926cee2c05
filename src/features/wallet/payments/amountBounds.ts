import type { Decimal } from "decimal.js";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import type { LimitRest } from "@/features/responsible_gaming/reminders/DepositAllowance";

export interface AmountRules {
  /** The method's limits, as written in the CMS. "No Limit" and "" mean none. */
  readonly minimum: string;
  readonly maximum: string;
  /** For withdrawals: the balance, and how much of it can be withdrawn. */
  readonly balance?: Amount;
  readonly withdrawable?: Amount;
  /** What the player may still deposit under their own limits. */
  readonly ownLimits?: readonly LimitRest[];
}

interface Traits {
  /** Only shown as a hint: the form accepts more, since only the backend knows the limit for sure. */
  readonly isHint?: boolean;
  /** Would reveal how much money the player has. */
  readonly isSecret?: boolean;
}

/**
 * The sources of an amount's bounds (the method, the balance, the player's own limits), each with its
 * traits.
 */
const owners = {
  method: {},
  balance: { isSecret: true },
  withdrawable: { isSecret: true },
  single: { isHint: true },
  daily: { isHint: true },
  weekly: { isHint: true },
  monthly: { isHint: true },
  holding: { isHint: true, isSecret: true },
} as const satisfies Record<string, Traits>;

const traitsOf = ({ owner }: AmountBound): Traits => owners[owner];

export interface AmountBound {
  readonly owner: keyof typeof owners;
  readonly amount: Decimal;
}

export interface PaymentBounds {
  readonly minimum?: AmountBound;
  readonly maximum?: AmountBound;
  /** A lower maximum that the backend will probably enforce. */
  readonly hint?: AmountBound;
}

/** The bounds for an amount. With `hidesMoney`, none that would reveal the balance. */
export function boundsOf(rules: AmountRules, { hidesMoney = false } = {}): PaymentBounds {
  const { balance, withdrawable, ownLimits = [] } = rules;
  const shown = [
    ...boundOf("method", readLimit(rules.maximum)),
    ...boundOf("balance", readAmount(balance)),
    ...boundOf("withdrawable", readAmount(withdrawable)),
    ...ownLimits,
  ].filter((bound) => !(hidesMoney && traitsOf(bound).isSecret));
  const maximum = findLowest(shown.filter((bound) => !traitsOf(bound).isHint));
  const lowest = findLowest(shown);
  const [minimum] = boundOf("method", readLimit(rules.minimum));
  return { minimum, maximum, hint: lowest === maximum ? undefined : lowest };
}

const boundOf = (owner: AmountBound["owner"], amount: Decimal | undefined): AmountBound[] =>
  amount ? [{ owner, amount }] : [];

/** If several are equal, the first one, which needs the least explanation. */
const findLowest = (bounds: readonly AmountBound[]) =>
  bounds.reduce<AmountBound | undefined>(
    (lowest, bound) => (lowest?.amount.lte(bound.amount) ? lowest : bound),
    undefined,
  );

/**
 * 0 and invalid texts mean no limit: rather a refusal by the backend than a form in which no amount is
 * valid.
 */
export function readLimit(text: string): Decimal | undefined {
  const limit = readAmount(text.replace(/\s/g, ""));
  return limit?.isZero() ? undefined : limit;
}
