import type { Decimal } from "decimal.js";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import type { LimitRest } from "@/features/responsible_gaming/reminders/DepositAllowance";

export interface AmountRules {
  /** As the method writes them: "No Limit", or nothing, is none. */
  readonly minimum: string;
  readonly maximum: string;
  /** What is paid out can't be more than there is, and than may leave. */
  readonly balance?: Amount;
  readonly withdrawable?: Amount;
  /** What the player's own limits leave. */
  readonly ownLimits?: readonly LimitRest[];
}

interface Traits {
  /** The form lets more pass: the backend refuses it, unless it knows better. */
  readonly isHint?: boolean;
  /** It tells how much money the player has. */
  readonly isSecret?: boolean;
}

/** Whose bound it is, and what that means. */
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
  /** What the backend will take at most, where that's less. */
  readonly hint?: AmountBound;
}

/** What an amount lies between. Those who hide their money don't read there how much they have. */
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

/** Of equal ones the first, which speaks for itself. */
const findLowest = (bounds: readonly AmountBound[]) =>
  bounds.reduce<AmountBound | undefined>(
    (lowest, bound) => (lowest?.amount.lte(bound.amount) ? lowest : bound),
    undefined,
  );

/** 0 is none, and so is one that can't be read: better the backend refuses than that nobody can pay. */
export function readLimit(text: string): Decimal | undefined {
  const limit = readAmount(text.replace(/\s/g, ""));
  return limit?.isZero() ? undefined : limit;
}
