import {
  type CalendarDay,
  type CalendarPeriod,
  startOfDay,
  toCalendarDay,
} from "@/core/time/calendarDays";
import { isWithin } from "./calendarMonths";

/** A period that the player is choosing: it has a start first, then an end. */
export interface PeriodDraft {
  readonly start?: CalendarDay;
  readonly end?: CalendarDay;
}

/** The days that can still end a period: a month either way, or less. Nothing while none has begun. */
export function findOpenDays(
  { start, end }: PeriodDraft,
  maxDays?: number,
): CalendarPeriod | undefined {
  if (start === undefined || end !== undefined) return undefined;
  if (maxDays !== undefined) {
    return { start: daysFrom(start, 1 - maxDays), end: daysFrom(start, maxDays - 1) };
  }
  return { start: monthsFrom(start, -1), end: monthsFrom(start, 1) };
}

/** What a tap on a day makes of the period. */
export function pickPeriodDay(draft: PeriodDraft, day: CalendarDay, maxDays?: number): PeriodDraft {
  const { start } = draft;
  const open = findOpenDays(draft, maxDays);
  if (start === undefined || !open || !isWithin(day, open)) return { start: day };
  return start < day ? { start, end: day } : { start: day, end: start };
}

function daysFrom(day: CalendarDay, days: number): CalendarDay {
  const date = startOfDay(day);
  date.setDate(date.getDate() + days);
  return toCalendarDay(date);
}

/** The same day of another month. Where that month is too short, the days go on into the next. */
function monthsFrom(day: CalendarDay, months: number): CalendarDay {
  const date = startOfDay(day);
  date.setMonth(date.getMonth() + months);
  return toCalendarDay(date);
}
