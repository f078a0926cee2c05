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

const today: PrematchTimeFilter = {
  name: "Today",
  titleKey: "PRE_MATCH.FILTER.TODAY",
  seconds: 0,
};

export const allTimes: PrematchTimeFilter = {
  name: "All",
  titleKey: "PRE_MATCH.FILTER.ALL",
  seconds: 0,
};

export const prematchTimeFilters: readonly PrematchTimeFilter[] = [
  allTimes,
  today,
  ...[3, 6, 12, 24, 48, 72].map(hours),
];

/** How many seconds from now the filter reaches at this moment; 0 for no end. */
export const secondsAhead = (filter: PrematchTimeFilter): number =>
  filter === today ? endOfTodayTimestamp() : filter.seconds;

/** The whole seconds until 23:59:59 of the player's day; never 0, which would set no end. */
export function endOfTodayTimestamp(): number {
  const end = new Date().setHours(23, 59, 59, 0);
  return Math.max(1, Math.trunc((end - Date.now()) / 1000));
}
