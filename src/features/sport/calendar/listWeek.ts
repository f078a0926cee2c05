import { type CalendarDay, toCalendarDay } from "@/core/time/calendarDays";

/** Today and the next six days. Not in steps of 24 hours: when clocks change, days have 23 or 25. */
export function listWeek(): readonly CalendarDay[] {
  const now = new Date();
  return Array.from({ length: 7 }, (_, ahead) =>
    toCalendarDay(new Date(now.getFullYear(), now.getMonth(), now.getDate() + ahead)),
  );
}
