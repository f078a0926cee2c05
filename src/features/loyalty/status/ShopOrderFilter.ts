/*
 * Holds the player's choice of shop orders and turns it into a backend command. A filter joins one
 * state from the fixed options with an optional range of days. The days become seconds only when
 * the request is built, and filters are compared by their values, not by identity.
 */
import type { Command } from "@/core/backend/protocol";
import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import { timesOfLatest } from "@/core/time/timesOfLatest";

interface ShopOrderStateOption {
  /** A text key. */
  readonly label: string;
  /** The backend's code for the state; "NULL" for any. */
  readonly code: string;
}

const keyOf = (name: string) => `LOYALTY_PROGRAM.HISTORY.CARD.STATE.${name}`;

/**
 * The order matters: the first option is the state of the default filter.
 */
export const shopOrderStateOptions = [
  { label: keyOf("ALL"), code: "NULL" },
  { label: keyOf("NEW"), code: "1" },
  { label: keyOf("SHIP"), code: "2" },
  { label: keyOf("DELIVER"), code: "3" },
  { label: keyOf("CANCEL"), code: "4" },
] as const satisfies readonly ShopOrderStateOption[];

/** Which orders to show. */
export interface ShopOrderFilter {
  readonly state: ShopOrderStateOption;
  /** Without a range: the latest day. */
  readonly dateRange?: CalendarPeriod;
}

/** The filter until the player chooses another. */
export const defaultShopOrderFilter: ShopOrderFilter = { state: shopOrderStateOptions[0] };

/**
 * A missing range joins as empty text, so two filters made separately with the same state and no
 * range are equal.
 */
const valuesOf = ({ state, dateRange }: ShopOrderFilter) =>
  [state.code, dateRange?.start, dateRange?.end].join(" ");

export const isSameShopOrderFilter = (one: ShopOrderFilter, other: ShopOrderFilter) =>
  valuesOf(one) === valuesOf(other);

export const buildGetShopOrdersRequest = ({ state, dateRange }: ShopOrderFilter): Command => ({
  command: "get_shop_orders",
  params: { ...timesOf(dateRange), state: state.code },
  rid: "GET_SHOP_ORDERS",
});

function timesOf(dateRange: CalendarPeriod | undefined) {
  if (dateRange) {
    // The last day counts whole: a range ending on 14 March runs to one second before the 15th.
    const { start, end } = toEpochSeconds(dateRange);
    return { created_start: start, created_end: end };
  }
  // Read anew for each request, so the latest day moves on with the clock.
  const { from_date, to_date } = timesOfLatest();
  return { created_start: from_date, created_end: to_date };
}
