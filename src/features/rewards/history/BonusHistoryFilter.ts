import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import type { FilterPeriodOption } from "@/core/time/filterPeriodOptions";
import { timesOfLatest } from "@/core/time/timesOfLatest";

interface BonusProductType {
  /** A text key. */
  readonly label: string;
  readonly product: "Sport" | "Casino";
}

export const bonusProductTypes = [
  { label: "BONUSES.FILTERS_PAGE.SPORT_TYPE", product: "Sport" },
  { label: "BONUSES.FILTERS_PAGE.CASINO_TYPE", product: "Casino" },
] as const satisfies readonly BonusProductType[];

/**
 * A filter for the history of bonus money. Has `dateRange` or `period`, never both; with neither, the
 * latest day.
 */
export interface BonusHistoryFilter {
  readonly productType: BonusProductType;
  readonly dateRange?: CalendarPeriod;
  readonly period?: FilterPeriodOption;
}

/** The initial filter. */
export const defaultBonusHistoryFilter: BonusHistoryFilter = { productType: bonusProductTypes[0] };

const valuesOf = ({ productType, dateRange, period }: BonusHistoryFilter) =>
  [productType.product, dateRange?.start, dateRange?.end, period?.seconds].join(" ");

export const isSameBonusHistoryFilter = (
  one: BonusHistoryFilter,
  other: BonusHistoryFilter,
): boolean => valuesOf(one) === valuesOf(other);

/** `undefined` for the default filter. */
export const withoutUsualFilter = (filter: BonusHistoryFilter): BonusHistoryFilter | undefined =>
  isSameBonusHistoryFilter(filter, defaultBonusHistoryFilter) ? undefined : filter;

/** Without a filter, the backend decides how far back to look. */
export function buildBonusHistoryRequest(filter?: BonusHistoryFilter) {
  const command = "get_client_bonus_balance_history";
  const rid = "GET_BONUSES_HISTORY";
  if (!filter) return { command, params: { product: "Sport" }, rid };
  const { from_date, to_date } = timesOf(filter);
  return { command, params: { from_date, to_date, product: filter.productType.product }, rid };
}

function timesOf({ dateRange, period }: BonusHistoryFilter) {
  if (!dateRange) return timesOfLatest(period?.seconds);
  const { start, end } = toEpochSeconds(dateRange);
  return { from_date: start, to_date: end };
}
