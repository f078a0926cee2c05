import { formatAmount } from "@/core/formats/formatAmount";
import { type Amount, readAmount } from "@/core/formats/readAmount";

/** Points as they stand in a sentence: parts of a point only where there are some. */
export function writePoints(points: Amount): string {
  const decimals = readAmount(points)?.isInteger() ? 0 : 2;
  return formatAmount(points, { decimals, isGrouped: true });
}
