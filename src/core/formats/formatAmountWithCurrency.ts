import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { formatExactly } from "./formatExactly";
import { type Amount, readAmount } from "./readAmount";

/** An amount with all its decimals, at least one, and the player's currency symbol. */
export function formatAmountWithCurrency(amount: Amount | null | undefined): string {
  const value = readAmount(amount);
  return appendCurrencySymbol(value && formatExactly(value));
}
