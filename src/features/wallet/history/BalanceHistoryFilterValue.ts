import { hasCasino } from "@/core/config/hasCasino";
import { type HistoryPeriod, usualPeriods } from "./HistoryPeriod";

/** A kind of movement: a deposit, a bet. */
export interface BalanceDocumentType {
  /** The backend's text, or a text key. */
  readonly name: string;
  /** `undefined`: all types. */
  readonly id?: number;
}

export interface BalanceCategoryOption {
  /** A text key. */
  readonly label: string;
  readonly code: "all" | "sportsbook" | "casino";
}

/** A filter for the history of the player's balance. */
export interface BalanceHistoryFilterValue {
  readonly documentType?: BalanceDocumentType;
  readonly category?: BalanceCategoryOption;
  readonly period?: HistoryPeriod;
}

const textKey = (name: string) => `WALLET.BALANCE_HISTORY.FILTERS.${name}`;

export const allDocumentTypes: BalanceDocumentType = { name: textKey("ALL") };

const allCategories: BalanceCategoryOption = { label: textKey("ALL"), code: "all" };
const sport: BalanceCategoryOption = { label: textKey("CATEGORY_SPORT"), code: "sportsbook" };
const casino: BalanceCategoryOption = { label: textKey("CATEGORY_CASINO"), code: "casino" };

export const balanceCategories = (): readonly BalanceCategoryOption[] =>
  hasCasino() ? [allCategories, sport, casino] : [allCategories, sport];

/** The initial filter. */
export const unfiltered = {
  documentType: allDocumentTypes,
  category: allCategories,
  period: usualPeriods[0],
} as const satisfies BalanceHistoryFilterValue;

/** For the badge: how many filters are active, apart from the period. */
export const countNarrowChoices = ({ documentType, category }: BalanceHistoryFilterValue) =>
  [documentType?.id !== undefined, (category?.code ?? "all") !== "all"].filter(Boolean).length;

export const isSameHistoryFilter = (
  one: BalanceHistoryFilterValue,
  other: BalanceHistoryFilterValue,
) => keyOf(one) === keyOf(other);

const keyOf = ({ documentType, category, period }: BalanceHistoryFilterValue) =>
  JSON.stringify([documentType?.id ?? null, category?.code ?? "all", period ?? usualPeriods[0]]);
