import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";

/** `price_round_method` of partners who round total odds up; all others cut them. */
const roundUp = 1;

/** Total odds with this many decimals, rounded as the partner does. */
export function roundOddsForDisplay(precision: number, odds: number): number {
  // Multiplied prices carry traces of binary arithmetic, which rounding up would turn into odds.
  const exact = new Decimal(odds.toPrecision(14));
  if (exact.decimalPlaces() < 2) return exact.toNumber();
  const isRoundedUp = partnerConfig().priceRoundMethod === roundUp;
  const rounding = isRoundedUp ? Decimal.ROUND_UP : Decimal.ROUND_DOWN;
  return exact.toDecimalPlaces(precision, rounding).toNumber();
}
