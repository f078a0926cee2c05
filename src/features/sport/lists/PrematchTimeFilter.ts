import { sportValues } from "@/core/brand/sportValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { SportListMode } from "./liveRequests";

/** A filter for upcoming games by start time. */
export interface PrematchTimeFilter {
  readonly name: string;
  readonly titleKey: string;
  /** 0 if there is no fixed time. */
  readonly seconds: number;
}

const hours = (count: number): PrematchTimeFilter => ({
  name: `${count} hours`,
  titleKey: `PRE_MATCH.FILTER.HOURS_${count}`,
  seconds: count * 3600,
});

export const today: PrematchTimeFilter = {
  name: "Today",
  titleKey: "PRE_MATCH.FILTER.TODAY",
  seconds: 0,
};

export const allTimes: PrematchTimeFilter = {
  name: "All",
  titleKey: "PRE_MATCH.FILTER.ALL",
  seconds: 0,
};

/** Not a time: shows the highlights instead of the menu. */
export const highlights: PrematchTimeFilter = {
  name: "Highlights",
  titleKey: "PRE_MATCH.FILTER.HIGHLIGHTS",
  seconds: 0,
};

const times = [today, ...[3, 6, 12, 24, 48, 72].map(hours)];

/** The first one is selected at start-up. */
export function buildTimeFilters(mode: SportListMode): readonly PrematchTimeFilter[] {
  const hasHighlights = mode === "sport" && siteConfig().features.prematchHighlights.enabled;
  if (!hasHighlights) return [allTimes, ...times];
  return sportValues.opensWithAllGames
    ? [allTimes, highlights, ...times]
    : [highlights, allTimes, ...times];
}

/** Finds a filter by the name that pages have in their arguments. */
export const findTimeFilter = (wanted: string): PrematchTimeFilter =>
  times.find(({ name }) => name === wanted) ?? allTimes;

/** The length of the filter in seconds from now; 0 means no limit. */
export const secondsAhead = (filter: PrematchTimeFilter): number =>
  filter === today ? endOfTodayTimestamp() : filter.seconds;

/** Seconds until 23:59:59 in the player's time zone. At least 1, since 0 means no limit. */
export function endOfTodayTimestamp(): number {
  const end = new Date().setHours(23, 59, 59, 0);
  return Math.max(1, Math.trunc((end - Date.now()) / 1000));
}
