import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import type { FilterPeriodOption } from "@/core/time/filterPeriodOptions";
import { timesOfLatest } from "@/core/time/timesOfLatest";

/** From when the messages are that the player wants to see: at most one of the two is set. */
export interface MessagesFilter {
  readonly period?: FilterPeriodOption;
  readonly dateRange?: CalendarPeriod;
}

export const isSameMessagesFilter = (one: MessagesFilter = {}, other: MessagesFilter = {}) =>
  one.period === other.period &&
  one.dateRange?.start === other.dateRange?.start &&
  one.dateRange?.end === other.dateRange?.end;

/** As the backend wants them. Without a filter there are none. */
export function datesOf({ period, dateRange }: MessagesFilter = {}) {
  if (dateRange) {
    const { start, end } = toEpochSeconds(dateRange);
    return { from_date: start, to_date: end };
  }
  return period ? timesOfLatest(period.seconds) : {};
}
