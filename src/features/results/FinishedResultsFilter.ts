import type { CalendarPeriod } from "@/core/time/calendarDays";

/** Games that are over, or that are being played. */
export type ResultsMatchType = "finished" | "live";

/** Prefix of the test ids that belong to one of the two. */
export const testNameOf = (type: ResultsMatchType) =>
  `ResultsMatches${type === "finished" ? "Finished" : "Live"}`;

/** The player's choice among the results of live games. */
export interface LiveResultsFilter {
  readonly sportId: number;
  /** The backend's name, for sports that the app doesn't know. */
  readonly sportName: string;
  /** If missing, all of the sport's. */
  readonly competitionId?: number;
  readonly competitionName?: string;
}

export interface FinishedResultsFilter extends LiveResultsFilter {
  /** The days of the results. If missing, today. */
  readonly period?: CalendarPeriod;
}

export const defaultResultsFilter: FinishedResultsFilter = { sportId: 1, sportName: "" };

/** Whether both filter by the same values. Names don't count. */
export const isSameFilter = (one: FinishedResultsFilter, other: FinishedResultsFilter): boolean =>
  one.sportId === other.sportId &&
  one.competitionId === other.competitionId &&
  isSamePeriod(one.period, other.period);

export const isSamePeriod = (one?: CalendarPeriod, other?: CalendarPeriod): boolean =>
  one?.start === other?.start && one?.end === other?.end;
