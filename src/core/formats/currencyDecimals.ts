import { Decimal } from "decimal.js";
import { currencyConfigs } from "@/core/session/currencyConfigs";
import { currentCurrency } from "@/core/session/currentCurrency";

/** Cents are always written, also where a currency has none. */
const min = 2;

/** How many decimals count in a currency, the player's own unless told otherwise: the backend knows. */
export function currencyDecimals(code = currentCurrency()): number {
  const known = currencyConfigs().find(({ isoLong }) => isoLong === code);
  return Math.max(min, known?.rounding ?? min);
}

/** With how many of them an amount is written: 10.00 €, and 0.005 BTC without five more zeros. */
export const shownDecimals = (amount: Decimal, code?: string): number =>
  Math.max(min, Math.min(amount.decimalPlaces(), currencyDecimals(code)));

/** Whether nothing smaller than a cent counts. Of coins, most players have less than a whole one. */
export const countsInCents = (code?: string): boolean => currencyDecimals(code) === min;

/** The least that an amount of the player's money can be, other than nothing. */
export const smallestAmount = (): Decimal => new Decimal(10).pow(-currencyDecimals());
