import {
  dateFormatPattern,
  formatDateOrEmpty,
  formatDateRange,
} from "../formats/dateFormatPattern";

/** A day of the calendar in whatever time zone: "2026-03-14". The texts sort as the days do. */
export type CalendarDay = string;

/** Both days included. */
export interface CalendarPeriod {
  readonly start: CalendarDay;
  readonly end: CalendarDay;
}

export const toCalendarDay = (date: Date): CalendarDay => dateFormatPattern(date, "yearMonthDay");

export const today = (): CalendarDay => toCalendarDay(new Date());

/** In the phone's time zone. */
export function startOfDay(day: CalendarDay): Date {
  const [year = 0, month = 1, date = 1] = day.split("-").map(Number);
  return new Date(year, month - 1, date);
}

/** Whether a text names a day that exists. */
export const isCalendarDay = (text: string): text is CalendarDay =>
  /^\d{4}-\d\d-\d\d$/.test(text) && toCalendarDay(startOfDay(text)) === text;

/** Formats a day for players. Empty without a day. */
export const formatCalendarDay = (day: CalendarDay | undefined): string =>
  formatDateOrEmpty(day === undefined ? undefined : startOfDay(day));

export const formatCalendarPeriod = (period: CalendarPeriod | undefined): string =>
  formatDateRange(period && { start: startOfDay(period.start), end: startOfDay(period.end) });

/** In the backend's epoch seconds, up to the last second of the last day. */
export function toEpochSeconds({ start, end }: CalendarPeriod) {
  const next = startOfDay(end);
  // The period ends a second before the next day begins, not at 23:59:59: that time comes twice where
  // the clocks go back at midnight.
  next.setHours(24);
  return { start: startOfDay(start).getTime() / 1000, end: next.getTime() / 1000 - 1 };
}
