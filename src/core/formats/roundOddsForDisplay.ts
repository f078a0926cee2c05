import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";

/** `price_round_method` of partners who round total odds up; all others cut them. */
const roundUp = 1;

/** Total odds with this many decimals, rounded as the partner does. */
export function roundOddsForDisplay(precision: number, odds: Decimal): Decimal {
  if (odds.decimalPlaces() < 2) return odds;
  const isRoundedUp = partnerConfig().priceRoundMethod === roundUp;
  return odds.toDecimalPlaces(precision, isRoundedUp ? Decimal.ROUND_UP : Decimal.ROUND_DOWN);
}
