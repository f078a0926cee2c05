import { formatAmount } from "./formatAmount";
import { type Amount, readAmount } from "./readAmount";

/** 120 as "120.0"; no decimal is cut. Returns "" for what isn't a number. */
export const formatExactly = (amount: Amount, minDecimals = 1): string =>
  formatAmount(amount, {
    decimals: Math.max(minDecimals, readAmount(amount)?.decimalPlaces() ?? 0),
  });
