import type { Decimal } from "decimal.js";

/** 120 as 120.0, and no decimal is lost. */
export const formatPoints = (points: Decimal): string =>
  points.toFixed(Math.max(points.decimalPlaces(), 1));
