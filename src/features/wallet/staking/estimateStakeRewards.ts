import { Decimal } from "decimal.js";
import { type Amount, readAmount } from "@/core/formats/readAmount";

interface StakeEstimates {
  readonly yearly: Decimal;
  readonly monthly: Decimal;
  readonly daily: Decimal;
}

const shareOf = { yearly: 1, monthly: 12, daily: 365 } as const;

const nothing = new Decimal(0);

const forEach = (count: (partOfYear: number) => Decimal): StakeEstimates => ({
  yearly: count(shareOf.yearly),
  monthly: count(shareOf.monthly),
  daily: count(shareOf.daily),
});

/** Splits a yearly rate into a yearly, a monthly and a daily one, in percent. */
export function splitRate(yearlyRate: string): StakeEstimates {
  const rate = readAmount(yearlyRate) ?? nothing;
  return forEach((part) => rate.div(part));
}

/** Estimates the rewards for this many tokens. `yearlyRate` is in percent. */
export function estimateStakeRewards(amount: Amount, yearlyRate: string): StakeEstimates {
  const staked = readAmount(amount) ?? nothing;
  const yearly = staked.times(readAmount(yearlyRate) ?? nothing).div(100);
  return forEach((part) => yearly.div(part));
}
