import type { Decimal } from "decimal.js";

/** An amount as payments are ordered with it: 10, but 10.50. */
export const formatSentAmount = (amount: Decimal): string =>
  amount.toFixed(amount.isInteger() ? 0 : 2);
