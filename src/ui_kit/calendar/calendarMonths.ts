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

/** Months are represented by any of their days; this is the first. */
export const firstOfMonth = (day: CalendarDay): CalendarDay => `${day.slice(0, 7)}-01`;

export const nextMonth = (day: CalendarDay, step: 1 | -1): CalendarDay =>
  toCalendarDay(addMonths(startOfDay(firstOfMonth(day)), step));

export const isWithin = (day: CalendarDay, { start, end }: CalendarPeriod): boolean =>
  start <= day && day <= end;

const daysShown = 6 * 7;

/** Always six weeks, so that the content below stays where it is. */
export function monthWeeks(month: CalendarDay): readonly (readonly CalendarDay[])[] {
  const first = startOfWeek(startOfMonth(startOfDay(month)), { weekStartsOn: monday });
  const days = Array.from({ length: daysShown }, (_, i) => toCalendarDay(addDays(first, i)));
  return Array.from({ length: 6 }, (_, week) => days.slice(week * 7, week * 7 + 7));
}

/**
 * The month to show after choosing another year: the same one, within the calendar's range. For the last
 * year, its last month, which most players look for.
 */
export function monthInYear(month: CalendarDay, year: number, reach: CalendarPeriod): CalendarDay {
  const wanted = `${year}${month.slice(4, 7)}-01`;
  if (yearOf(reach.end) === year) return firstOfMonth(reach.end);
  return wanted < reach.start ? firstOfMonth(reach.start) : wanted;
}

export const yearOf = (day: CalendarDay): number => Number(day.slice(0, 4));

/** 1 for January. */
export const monthOf = (day: CalendarDay): number => Number(day.slice(5, 7));
