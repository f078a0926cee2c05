import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { formatAmount } from "./formatAmount";
import type { Amount } from "./readAmount";

/** An amount of the player's money, such as "10.00 €". It's cut, so nobody reads of more than there is. */
export const formatMoney = (amount: Amount | null | undefined): string =>
  appendCurrencySymbol(formatAmount(amount));
