import { Decimal } from "decimal.js";
import { formatAmount } from "@/core/formats/formatAmount";
import { type Amount, readAmount } from "@/core/formats/readAmount";

/** Two decimals, or none for whole numbers. */
export const pointDecimals = (points: Amount) => (readAmount(points)?.isInteger() ? 0 : 2);

export const formatPoints = (points: Amount): string =>
  formatAmount(points, { decimals: pointDecimals(points), isGrouped: true });

/** How many points are still missing to reach `aim`. */
export const formatMissingPoints = (earned: Decimal, aim: number): string =>
  formatPoints(Decimal.max(0, new Decimal(aim).minus(earned)));
