/*
 * Turns minutes into translated hours and minutes, leaving out a part that is zero.
 */
import { translate } from "@/core/localization/translate";

/** "1 h 20 min". Negative times count as 0. */
export function formatMinutesAsWords(time: number): string {
  // Rounding comes before splitting: 59.6 becomes one hour, not 60 minutes.
  const whole = Math.max(0, Math.round(time));
  const [hours, minutes] = [Math.floor(whole / 60), whole % 60];
  const parts = [
    hours > 0 && `${hours} ${translate(`USER.SESSION_LIMITS.${hours === 1 ? "HOUR" : "HOURS"}`)}`,
    (minutes > 0 || hours === 0) &&
      `${minutes} ${translate(`USER.SESSION_LIMITS.${minutes === 1 ? "MINUTE" : "MINUTES"}`)}`,
  ];
  return parts.filter(Boolean).join(" ");
}
