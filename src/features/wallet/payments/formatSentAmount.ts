import type { Decimal } from "decimal.js";

/** An amount in the format that payment commands use: "10", "10.50", "0.001". */
export const formatSentAmount = (amount: Decimal): string =>
  amount.toFixed(amount.isInteger() ? 0 : Math.max(2, amount.decimalPlaces()));
