import type { Decimal } from "decimal.js";

/** Percentages: players are warned when this much of a limit is used. */
export const usageMarks = [50, 100] as const;
export type UsageMark = (typeof usageMarks)[number];

/** How much of a limit is left, in percent. An unknown rest counts as used. */
export function findRemainingPercent(limit: Decimal, remaining?: Decimal): number {
  if (!limit.gt(0) || !remaining) return 0;
  return Math.min(Math.max(remaining.div(limit).toNumber() * 100, 0), 100);
}
