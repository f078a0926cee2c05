import type { Decimal } from "decimal.js";
import { PreciseDecimal } from "../money/PreciseDecimal";

/** The fraction `over / under`. Integers keep thirds exact, and are faster than `Decimal`. */
export interface Ratio {
  readonly over: bigint;
  readonly under: bigint;
}

/**
 * Entry n: the sum over all combinations of n outcomes, each being the product of its ratios. Entry 0 is
 * the common denominator.
 */
export type CombinationSums = readonly bigint[];

export function ratioOf(over: Decimal, under: Decimal): Ratio {
  const decimals = Math.max(over.decimalPlaces(), under.decimalPlaces());
  const toWhole = (value: Decimal) => BigInt(value.toFixed(decimals).replace(".", ""));
  return { over: toWhole(over), under: toWhole(under) };
}

/**
 * Expands the polynomial (under + over·x)·(under + over·x)…, whose coefficients are the sums. One pass
 * is enough, where listing the combinations of 20 outcomes would take a million steps.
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

/** The sum over all combinations of `minSize` to `maxSize` outcomes. */
export function readSum(sums: CombinationSums, minSize: number, maxSize: number): Decimal {
  const total = sums.slice(minSize, maxSize + 1).reduce((sum, more) => sum + more, BigInt(0));
  return new PreciseDecimal(`${total}`).div(`${sums[0]}`);
}
