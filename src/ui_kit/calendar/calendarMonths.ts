import { addDays } from "date-fns/addDays";
import { addMonths } from "date-fns/addMonths";
import { startOfMonth } from "date-fns/startOfMonth";
import { startOfWeek } from "date-fns/startOfWeek";
import {
  type CalendarDay,
  type CalendarPeriod,
  startOfDay,
  toCalendarDay,
} from "@/core/time/calendarDays";

const monday = 1;

/** A month is named by any of its days; this one is its first. */
export const firstOfMonth = (day: CalendarDay): CalendarDay => `${day.slice(0, 7)}-01`;

export const nextMonth = (day: CalendarDay, step: 1 | -1): CalendarDay =>
  toCalendarDay(addMonths(startOfDay(firstOfMonth(day)), step));

export const isWithin = (day: CalendarDay, { start, end }: CalendarPeriod): boolean =>
  start <= day && day <= end;

const daysShown = 6 * 7;

/** The weeks of a month, always six of them: what stands below doesn't move from month to month. */
export function monthWeeks(month: CalendarDay): readonly (readonly CalendarDay[])[] {
  const first = startOfWeek(startOfMonth(startOfDay(month)), { weekStartsOn: monday });
  const days = Array.from({ length: daysShown }, (_, i) => toCalendarDay(addDays(first, i)));
  return Array.from({ length: 6 }, (_, week) => days.slice(week * 7, week * 7 + 7));
}

/**
 * Where another year leads: to the same month, as far as the calendar reaches. Its last year opens at
 * its last month, which is where most are going.
 */
export function monthInYear(month: CalendarDay, year: number, reach: CalendarPeriod): CalendarDay {
  const wanted = `${year}${month.slice(4, 7)}-01`;
  if (yearOf(reach.end) === year) return firstOfMonth(reach.end);
  return wanted < reach.start ? firstOfMonth(reach.start) : wanted;
}

export const yearOf = (day: CalendarDay): number => Number(day.slice(0, 4));

/** 1 for January. */
export const monthOf = (day: CalendarDay): number => Number(day.slice(5, 7));
