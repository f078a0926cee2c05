import { formatAmount } from "./formatAmount";
import { type Amount, readAmount } from "./readAmount";

/** 120 as 120.0, and no decimal is lost. What isn't a number gives no text. */
export const formatExactly = (amount: Amount, minDecimals = 1): string =>
  formatAmount(amount, {
    decimals: Math.max(minDecimals, readAmount(amount)?.decimalPlaces() ?? 0),
  });
