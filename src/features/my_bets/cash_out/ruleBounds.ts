import { Decimal } from "decimal.js";
import type { DudRecord } from "@/core/bets/DudRecord";
import { currencyDecimals, smallestAmount } from "@/core/formats/currencyDecimals";

const nothing = new Decimal(0);

/**
 * The range for the minimum offer of an auto cash-out rule: above the current offer, and below the
 * possible win.
 */
export function ruleBounds({ cashOut = nothing, possibleWin = nothing }: DudRecord) {
  const [decimals, step] = [currencyDecimals(), smallestAmount()];
  const maximum = possibleWin.toDecimalPlaces(decimals, Decimal.ROUND_UP).minus(step);
  return {
    minimum: cashOut.toDecimalPlaces(decimals, Decimal.ROUND_DOWN).plus(step),
    maximum: Decimal.max(maximum, nothing),
  };
}
