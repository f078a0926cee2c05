import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { readAmount } from "@/core/formats/readAmount";

/** The player's three usual stakes, as they are typed. */
export interface PredefinedStakeAmounts {
  readonly firstValue: string;
  readonly secondValue: string;
  readonly thirdValue: string;
}

export const stakePlaces = ["firstValue", "secondValue", "thirdValue"] as const;

export type StakePlace = (typeof stakePlaces)[number];

type Three = readonly [first: number, second: number, third: number];

/** For currencies without defaults: multiples of the minimum stake. */
const timesLeast: Three = [10, 20, 50];

export const noStakes: PredefinedStakeAmounts = { firstValue: "", secondValue: "", thirdValue: "" };

/** The default stakes for each currency. */
const predefinedStakeDefaultsByCurrency: Readonly<Record<string, Three>> = {
  AMD: [100, 250, 500],
  BLR: [25, 100, 150],
  CAD: [10, 25, 50],
  CLP: [4000, 14000, 22000],
  EUR: [5, 10, 20],
  GHS: [140, 360, 700],
  IDR: [80, 160, 250],
  KES: [600, 1200, 2500],
  KRW: [7000, 14000, 25000],
  KZT: [600, 2000, 5000],
  MYR: [25, 50, 100],
  PEN: [20, 60, 100],
  PLN: [50, 100, 200],
  RUB: [500, 1000, 2000],
  THB: [250, 500, 2500],
  UAH: [25, 100, 500],
  USD: [10, 25, 50],
  VND: [125, 250, 500],
  XAF: [500, 1000, 5000],
  XOF: [500, 1000, 2000],
};

/** The default stakes for a currency; empty if it has neither defaults nor a minimum stake. */
export function defaultStakes(currency: string): PredefinedStakeAmounts {
  const isKnown = Object.hasOwn(predefinedStakeDefaultsByCurrency, currency);
  const usual = isKnown ? predefinedStakeDefaultsByCurrency[currency] : undefined;
  const min = minStakeForCurrency(currency);
  if (!usual && min.isZero()) return noStakes;
  const [first, second, third] = usual ?? timesLeast.map((times) => min.times(times).toFixed());
  return { firstValue: `${first}`, secondValue: `${second}`, thirdValue: `${third}` };
}

/** Whether a bet could have this stake. */
export function isPossibleStake(text: string): boolean {
  const stake = readAmount(text);
  return stake?.greaterThan(0) === true && stake.greaterThanOrEqualTo(minStakeForCurrency());
}
