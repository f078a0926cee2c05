/*
 * Puts a limit period into words: a label wins over unit and amount, and an infinite period has no
 * number.
 */
import { type LimitPeriod, timeUnits } from "@/core/config/limitPeriods";
import { translate } from "@/core/localization/translate";

/** "3 hours", or the site's own label. */
export function formatLimitPeriod({ unit, amount, label }: LimitPeriod): string {
  if (label) return translate(label);
  const { one, many } = timeUnits[unit];
  if (unit === "infinite") return translate(one);
  // Exactly 1 takes the singular; 0 takes `many`.
  return `${amount} ${translate(amount === 1 ? one : many)}`;
}
