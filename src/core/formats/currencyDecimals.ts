import { Decimal } from "decimal.js";
import { currencyConfigs } from "@/core/session/currencyConfigs";
import { currentCurrency } from "@/core/session/currentCurrency";

/** At least two decimals, also for currencies without cents. */
const min = 2;

/** The number of decimals of a currency, by default the player's own, as the backend defines it. */
export function currencyDecimals(code = currentCurrency()): number {
  const known = currencyConfigs().find(({ isoLong }) => isoLong === code);
  return Math.max(min, known?.rounding ?? min);
}

/** The number of decimals to write: 10.00 €, and 0.005 BTC without trailing zeros. */
export const shownDecimals = (amount: Decimal, code?: string): number =>
  Math.max(min, Math.min(amount.decimalPlaces(), currencyDecimals(code)));

/** False for cryptocurrencies, of which most players have less than one coin. */
export const countsInCents = (code?: string): boolean => currencyDecimals(code) === min;

/** The smallest amount above zero in the player's currency. */
export const smallestAmount = (): Decimal => new Decimal(10).pow(-currencyDecimals());
