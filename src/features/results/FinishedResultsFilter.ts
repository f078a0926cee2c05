import type { CalendarPeriod } from "@/core/time/calendarDays";

/** Games that are over, or that are being played. */
export type ResultsMatchType = "finished" | "live";

/** Begins the names by which tests find what belongs to one of them. */
export const testNameOf = (type: ResultsMatchType) =>
  `ResultsMatches${type === "finished" ? "Finished" : "Live"}`;

/** Which of the games being played the player wants to see. */
export interface LiveResultsFilter {
  readonly sportId: number;
  /** As the backend names it, for sports that the app doesn't know. */
  readonly sportName: string;
  /** All of the sport's without one. */
  readonly competitionId?: number;
  readonly competitionName?: string;
}

export interface FinishedResultsFilter extends LiveResultsFilter {
  /** Today without one. */
  readonly period?: CalendarPeriod;
}

export const defaultResultsFilter: FinishedResultsFilter = { sportId: 1, sportName: "" };

/** Whether both ask for the same, whatever things are called. */
export const isSameFilter = (one: FinishedResultsFilter, other: FinishedResultsFilter): boolean =>
  one.sportId === other.sportId &&
  one.competitionId === other.competitionId &&
  isSamePeriod(one.period, other.period);

export const isSamePeriod = (one?: CalendarPeriod, other?: CalendarPeriod): boolean =>
  one?.start === other?.start && one?.end === other?.end;
