import { sportValues } from "@/core/brand/sportValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { SportListMode } from "./liveRequests";

/** How soon the upcoming games start that the player wants to see. */
export interface PrematchTimeFilter {
  readonly name: string;
  readonly titleKey: string;
  /** 0 where it isn't a fixed time. */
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

/** No time, but what is worth a look: it takes the place of the menu. */
export const highlights: PrematchTimeFilter = {
  name: "Highlights",
  titleKey: "PRE_MATCH.FILTER.HIGHLIGHTS",
  seconds: 0,
};

const times = [today, ...[3, 6, 12, 24, 48, 72].map(hours)];

/** The player starts with the first one. */
export function buildTimeFilters(mode: SportListMode): readonly PrematchTimeFilter[] {
  const hasHighlights = mode === "sport" && siteConfig().features.prematchHighlights.enabled;
  if (!hasHighlights) return [allTimes, ...times];
  return sportValues.opensWithAllGames
    ? [allTimes, highlights, ...times]
    : [highlights, allTimes, ...times];
}

/** As pages name it in their arguments. */
export const findTimeFilter = (wanted: string): PrematchTimeFilter =>
  times.find(({ name }) => name === wanted) ?? allTimes;

/** How many seconds from now the filter reaches at this moment; 0 for no end. */
export const secondsAhead = (filter: PrematchTimeFilter): number =>
  filter === today ? endOfTodayTimestamp() : filter.seconds;

/** The whole seconds until 23:59:59 of the player's day; never 0, which would set no end. */
export function endOfTodayTimestamp(): number {
  const end = new Date().setHours(23, 59, 59, 0);
  return Math.max(1, Math.trunc((end - Date.now()) / 1000));
}
