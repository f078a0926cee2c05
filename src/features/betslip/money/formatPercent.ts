import type { Decimal } from "decimal.js";
import { formatExactly } from "@/core/formats/formatExactly";

/** With two decimals at most: 10.50 as 10.5%. */
export const formatPercent = (percent: Decimal): string =>
  `${formatExactly(percent.toDecimalPlaces(2), 0)}%`;
