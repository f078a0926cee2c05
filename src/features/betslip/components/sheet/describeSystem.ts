import { translate } from "@/core/localization/translate";
import { countSystemCombinations } from "../../cards/countSystemCombinations";

/** "2/4 (6 bets)": the size of each combination out of all outcomes, and the number of combinations. */
export function describeSystem(size: number, count: number): string {
  const bets = countSystemCombinations(size, size, count);
  return `${size}/${count} (${bets} ${translate("COUPON.DUD_TYPE_NAME.COMBINATIONS_COUNT_SUFFIX")})`;
}
