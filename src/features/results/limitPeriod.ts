import { type CalendarPeriod, startOfDay, toCalendarDay } from "@/core/time/calendarDays";

/** The backend tells the results of so many days at once. */
const longest = 3;

/** The period, cut off where it's too long. */
export function limitPeriod({ start, end }: CalendarPeriod): CalendarPeriod {
  const last = startOfDay(start);
  last.setDate(last.getDate() + longest - 1);
  const lastDay = toCalendarDay(last);
  return { start, end: end < lastDay ? end : lastDay };
}
