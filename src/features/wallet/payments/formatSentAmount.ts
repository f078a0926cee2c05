import type { Decimal } from "decimal.js";

/** An amount as payments are ordered with it: 10, but 10.50, and 0.001 of a coin as it is. */
export const formatSentAmount = (amount: Decimal): string =>
  amount.toFixed(amount.isInteger() ? 0 : Math.max(2, amount.decimalPlaces()));
