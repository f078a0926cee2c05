import { Decimal } from "decimal.js";
import { currencyDecimals, shownDecimals } from "./currencyDecimals";

/** An amount as a player would type it, and no higher: there isn't more. */
export function typedAmount(amount: Decimal, currency?: string): string {
  const cut = amount.toDecimalPlaces(currencyDecimals(currency), Decimal.ROUND_DOWN);
  return cut.toFixed(shownDecimals(cut, currency));
}
