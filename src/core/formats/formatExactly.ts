import type { Decimal } from "decimal.js";

/** 120 as 120.0, and no decimal is lost. */
export const formatExactly = (value: Decimal): string =>
  value.toFixed(Math.max(1, value.decimalPlaces()));
