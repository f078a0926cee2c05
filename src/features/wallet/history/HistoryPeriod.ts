import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import { timesOfLatest } from "@/core/time/timesOfLatest";

/** The latest days, or some that the player has chosen from the calendar. */
export type HistoryPeriod = { readonly label: string; readonly days: number } | CalendarPeriod;

const keyOf = (name: string) => `WALLET.BALANCE_HISTORY.FILTERS.${name}`;

const latestDay = { label: keyOf("LATEST_DAY"), days: 1 };

/** The periods offered as chips. The first is the default. */
export const usualPeriods: readonly HistoryPeriod[] = [
  latestDay,
  { label: keyOf("LATEST_WEEK"), days: 7 },
  { label: keyOf("LATEST_MONTH"), days: 30 },
];

export const isUsualPeriod = (period?: HistoryPeriod) =>
  period === undefined || usualPeriods.includes(period);

/** The start and end of a period, in the backend's epoch seconds. */
export function timesOf(period: HistoryPeriod = latestDay) {
  if ("days" in period) return timesOfLatest(period.days * 86_400);
  const { start, end } = toEpochSeconds(period);
  return { from_date: start, to_date: end };
}
