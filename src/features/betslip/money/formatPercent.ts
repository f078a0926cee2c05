import type { Decimal } from "decimal.js";

/** With two decimals at most: 10.50 as 10.5%. */
export const formatPercent = (percent: Decimal): string =>
  `${percent.toDecimalPlaces(2).toFixed()}%`;
