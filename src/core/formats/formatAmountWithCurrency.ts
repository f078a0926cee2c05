import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { formatExactly } from "./formatExactly";
import { type Amount, readAmount } from "./readAmount";

/** An amount with its decimals as they are, at least one, and the sign of the player's currency. */
export function formatAmountWithCurrency(amount: Amount | null | undefined): string {
  const value = readAmount(amount);
  return appendCurrencySymbol(value && formatExactly(value));
}
