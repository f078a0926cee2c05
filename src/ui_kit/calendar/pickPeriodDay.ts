import {
  type CalendarDay,
  type CalendarPeriod,
  startOfDay,
  toCalendarDay,
} from "@/core/time/calendarDays";
import { isWithin } from "./calendarMonths";

/** A period while it's being selected: first it gets a start, then an end. */
export interface PeriodDraft {
  readonly start?: CalendarDay;
  readonly end?: CalendarDay;
}

/**
 * The days that can complete the period: at most a month before or after the start, or `maxDays`.
 * `undefined` while there is no start.
 */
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

/** Returns the period after a tap on a day. */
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

/** The same day in another month. If that month is too short, the date overflows into the next one. */
function monthsFrom(day: CalendarDay, months: number): CalendarDay {
  const date = startOfDay(day);
  date.setMonth(date.getMonth() + months);
  return toCalendarDay(date);
}
