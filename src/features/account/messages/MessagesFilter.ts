import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import type { FilterPeriodOption } from "@/core/time/filterPeriodOptions";
import { timesOfLatest } from "@/core/time/timesOfLatest";

/** A filter by date: at most one of the two is set. */
export interface MessagesFilter {
  readonly period?: FilterPeriodOption;
  readonly dateRange?: CalendarPeriod;
}

export const isSameMessagesFilter = (one: MessagesFilter = {}, other: MessagesFilter = {}) =>
  one.period === other.period &&
  one.dateRange?.start === other.dateRange?.start &&
  one.dateRange?.end === other.dateRange?.end;

/** The filter's dates in the backend's format; empty without a filter. */
export function datesOf({ period, dateRange }: MessagesFilter = {}) {
  if (dateRange) {
    const { start, end } = toEpochSeconds(dateRange);
    return { from_date: start, to_date: end };
  }
  return period ? timesOfLatest(period.seconds) : {};
}
