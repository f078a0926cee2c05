import type { Decimal } from "decimal.js";
import { PreciseDecimal } from "../money/PreciseDecimal";

/** `over / under`. In whole numbers a third is exact, too, and they are quicker than decimals. */
export interface Ratio {
  readonly over: bigint;
  readonly under: bigint;
}

/**
 * By number of outcomes, the sum over all combinations of so many of the product of their ratios, in
 * units of the first entry.
 */
export type CombinationSums = readonly bigint[];

export function ratioOf(over: Decimal, under: Decimal): Ratio {
  const decimals = Math.max(over.decimalPlaces(), under.decimalPlaces());
  const toWhole = (value: Decimal) => BigInt(value.toFixed(decimals).replace(".", ""));
  return { over: toWhole(over), under: toWhole(under) };
}

/**
 * The sums are the coefficients of (under + over·x)·(under + over·x)…, so one pass gives them all: 20
 * outcomes have a million combinations, and none is ever listed.
 */
export function sumCombinations(ratios: readonly Ratio[]): CombinationSums {
  const sums = [BigInt(1)];
  for (const { over, under } of ratios) {
    sums.push(BigInt(0));
    for (let size = sums.length - 1; size > 0; size -= 1) {
      sums[size] = sums[size]! * under + sums[size - 1]! * over;
    }
    sums[0] = sums[0]! * under;
  }
  return sums;
}

/** The sum over the combinations of these sizes. */
export function readSum(sums: CombinationSums, minSize: number, maxSize: number): Decimal {
  const total = sums.slice(minSize, maxSize + 1).reduce((sum, more) => sum + more, BigInt(0));
  return new PreciseDecimal(`${total}`).div(`${sums[0]}`);
}
