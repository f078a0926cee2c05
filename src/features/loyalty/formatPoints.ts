import { Decimal } from "decimal.js";
import { formatAmount } from "@/core/formats/formatAmount";
import { type Amount, readAmount } from "@/core/formats/readAmount";

/** Parts of a point are written only where there are some. */
export const pointDecimals = (points: Amount) => (readAmount(points)?.isInteger() ? 0 : 2);

export const formatPoints = (points: Amount): string =>
  formatAmount(points, { decimals: pointDecimals(points), isGrouped: true });

/** How many are still to be earned. */
export const formatMissingPoints = (earned: Decimal, aim: number): string =>
  formatPoints(Decimal.max(0, new Decimal(aim).minus(earned)));
