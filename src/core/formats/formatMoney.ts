import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { formatAmount } from "./formatAmount";
import type { Amount } from "./readAmount";

/**
 * An amount of the player's money, such as "10.00 €". Cut, not rounded, so it never shows more than
 * there is.
 */
export const formatMoney = (amount: Amount | null | undefined): string =>
  appendCurrencySymbol(formatAmount(amount));
