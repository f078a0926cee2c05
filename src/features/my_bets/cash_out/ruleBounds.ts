import { Decimal } from "decimal.js";
import type { DudRecord } from "@/core/bets/DudRecord";
import { currencyDecimals, smallestAmount } from "@/core/formats/currencyDecimals";

const nothing = new Decimal(0);

/** A rule waits for more than the offer of this moment, and for less than the win. */
export function ruleBounds({ cashOut = nothing, possibleWin = nothing }: DudRecord) {
  const [decimals, step] = [currencyDecimals(), smallestAmount()];
  const maximum = possibleWin.toDecimalPlaces(decimals, Decimal.ROUND_UP).minus(step);
  return {
    minimum: cashOut.toDecimalPlaces(decimals, Decimal.ROUND_DOWN).plus(step),
    maximum: Decimal.max(maximum, nothing),
  };
}
