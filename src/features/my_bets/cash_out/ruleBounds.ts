import { Decimal } from "decimal.js";
import type { DudRecord } from "@/core/bets/DudRecord";

/** The least that any money comes to. */
export const smallestAmount = new Decimal("0.01");

const nothing = new Decimal(0);

/** A rule waits for more than the offer of this moment, and for less than the win. */
export function ruleBounds({ cashOut = nothing, possibleWin = nothing }: DudRecord) {
  const maximum = possibleWin.toDecimalPlaces(2, Decimal.ROUND_UP).minus(smallestAmount);
  return {
    minimum: cashOut.toDecimalPlaces(2, Decimal.ROUND_DOWN).plus(smallestAmount),
    maximum: Decimal.max(maximum, nothing),
  };
}
