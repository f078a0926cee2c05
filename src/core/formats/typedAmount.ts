import { Decimal } from "decimal.js";
import { currencyDecimals, shownDecimals } from "./currencyDecimals";

/** An amount as text for an input field. Cut, not rounded up: the player doesn't have more. */
export function typedAmount(amount: Decimal, currency?: string): string {
  const cut = amount.toDecimalPlaces(currencyDecimals(currency), Decimal.ROUND_DOWN);
  return cut.toFixed(shownDecimals(cut, currency));
}
