import type { Decimal } from "decimal.js";
import { formatAmount } from "./formatAmount";

/** 120 as 120.0, and no decimal is lost. */
export const formatExactly = (value: Decimal, fewestDecimals = 1): string =>
  formatAmount(value, { decimals: Math.max(fewestDecimals, value.decimalPlaces()) });
