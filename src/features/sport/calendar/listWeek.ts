import { type CalendarDay, toCalendarDay } from "@/core/time/calendarDays";

/** Today and the six days after it. Where the clocks change, days have 23 or 25 hours. */
export function listWeek(): readonly CalendarDay[] {
  const now = new Date();
  return Array.from({ length: 7 }, (_, ahead) =>
    toCalendarDay(new Date(now.getFullYear(), now.getMonth(), now.getDate() + ahead)),
  );
}
