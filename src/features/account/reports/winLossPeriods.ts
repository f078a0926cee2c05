import { type LimitPeriod, minutesOf } from "@/core/config/limitPeriods";
import { siteConfig } from "@/core/config/siteConfig";
import { type CalendarPeriod, toCalendarDay } from "@/core/time/calendarDays";

const halfYear: LimitPeriod = { unit: "months", amount: 6 };

/** The periods that the site offers. The first is the default. */
export function winLossPeriods(): readonly LimitPeriod[] {
  const { periods } = siteConfig().options.userProfileSettings.winLoss.options;
  return periods.length > 0 ? periods : [halfYear];
}

/** The dates of a period that ends today. */
export function daysOf(period: LimitPeriod): CalendarPeriod {
  const end = new Date();
  end.setHours(23, 59, 59, 0);
  const start = new Date(end);
  // In local time, so that a change to summer time doesn't shift the date.
  start.setMinutes(end.getMinutes() - minutesOf(period));
  return { start: toCalendarDay(start), end: toCalendarDay(end) };
}
