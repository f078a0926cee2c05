import { Decimal } from "decimal.js";
import { formatExactly } from "./formatExactly";

/** 2500 as "2.5k", for narrow places. Below 1000 the number is written in full. */
export function compactAmount(amount: number): string {
  if (amount < 1000) return formatExactly(amount, 0);
  if (amount < 10_000) return `${withOneDecimal(amount / 1000)}k`;
  if (amount < 1_000_000) return `${Math.floor(amount / 1000)}k`;
  return `${withOneDecimal(amount / 1_000_000)}m`;
}

const withOneDecimal = (amount: number) => formatExactly(new Decimal(amount).toDecimalPlaces(1), 0);
