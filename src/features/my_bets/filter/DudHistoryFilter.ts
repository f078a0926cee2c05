import { siteConfig } from "@/core/config/siteConfig";
import { sportCatalog } from "@/core/sport/catalog/sportCatalog";
import type { CalendarPeriod } from "@/core/time/calendarDays";
import { type FilterPeriodOption, filterPeriodOptions } from "@/core/time/filterPeriodOptions";

/** One choice of a filter. `label` is a text key. */
export interface DudTypeFilterOption {
  readonly label: string;
  /** The backend's code for the kind of bet; any kind if missing. */
  readonly code?: number;
}

export interface DudResultFilterOption {
  readonly label: string;
  /** The backend's code for the status; any status if missing. */
  readonly outcome?: number;
  /** Only bets that the player gave away, or got. */
  readonly gifts?: "given" | "received";
}

export interface SportFilterOption {
  readonly label: string;
  readonly sportId?: number;
}

export interface DudHistoryFilter {
  readonly dudType: DudTypeFilterOption;
  readonly result: DudResultFilterOption;
  readonly sport: SportFilterOption;
  /** Only bets placed within this time before now. */
  readonly period?: FilterPeriodOption;
  /** The days on which the bets were placed. Used instead of `period`. */
  readonly dateRange?: CalendarPeriod;
  /** As the player typed it. */
  readonly dudId?: string;
}

const keyOf = (name: string) => `COUPON.MY_BETS_FILTER.${name}`;

const results = [
  { label: keyOf("RESULT_ALL") },
  { label: keyOf("OPENED"), outcome: 0 },
  { label: keyOf("ON_HOLD"), outcome: -5 },
  { label: keyOf("RESULT_WIN"), outcome: 3 },
  { label: keyOf("RESULT_LOST"), outcome: 1 },
  { label: keyOf("RESULT_CASHOUT"), outcome: 5 },
  { label: keyOf("RESULT_RETURNED"), outcome: 2 },
  { label: keyOf("LOST_RETURN"), outcome: 6 },
] as const satisfies readonly DudResultFilterOption[];

const gifts: readonly DudResultFilterOption[] = [
  { label: keyOf("GIFTED_BETS"), gifts: "given" },
  { label: keyOf("RECEIVED_GIFTS"), gifts: "received" },
];

/** In the order shown to the player. */
export const dudResultFilterOptions = (): readonly DudResultFilterOption[] =>
  siteConfig().features.giftMyDud ? [...results, ...gifts] : results;

const allSports: SportFilterOption = { label: "COUPON.MY_BETS_FILTER.SPORTS.ALL" };

/** Leaves out sports without a name. */
export const sportFilterOptions: readonly SportFilterOption[] = [
  allSports,
  ...sportCatalog.flatMap(({ id, name }) =>
    id !== undefined && id > 0 && name ? { label: name, sportId: id } : [],
  ),
];

/** All bets of the last 30 days. */
export const defaultDudHistoryFilter: DudHistoryFilter = {
  dudType: { label: keyOf("TYPES_ALL") },
  result: results[0],
  sport: allSports,
  period: filterPeriodOptions[3],
};
