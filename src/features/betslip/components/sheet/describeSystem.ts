import { translate } from "@/core/localization/translate";
import { countSystemCombinations } from "../../cards/countSystemCombinations";

/** "2/4 (6 bets)": how many of the outcomes each bet holds, and how many bets that gives. */
export function describeSystem(size: number, count: number): string {
  const bets = countSystemCombinations(size, size, count);
  return `${size}/${count} (${bets} ${translate("COUPON.DUD_TYPE_NAME.COMBINATIONS_COUNT_SUFFIX")})`;
}
