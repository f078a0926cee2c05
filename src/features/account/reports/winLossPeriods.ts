import { type LimitPeriod, minutesOf } from "@/core/config/limitPeriods";
import { siteConfig } from "@/core/config/siteConfig";
import { type CalendarPeriod, toCalendarDay } from "@/core/time/calendarDays";

const halfYear: LimitPeriod = { unit: "months", amount: 6 };

/** What the site offers; the report begins with the first. */
export function winLossPeriods(): readonly LimitPeriod[] {
  const { periods } = siteConfig().options.userProfileSettings.winLoss.options;
  return periods.length > 0 ? periods : [halfYear];
}

/** The days that lie so far back, and today. */
export function daysOf(period: LimitPeriod): CalendarPeriod {
  const end = new Date();
  end.setHours(23, 59, 59, 0);
  const start = new Date(end);
  // By the clock on the wall, which may have been changed since.
  start.setMinutes(end.getMinutes() - minutesOf(period));
  return { start: toCalendarDay(start), end: toCalendarDay(end) };
}
