import type { Command } from "@/core/backend/protocol";
import { type CalendarPeriod, startOfDay, today, toEpochSeconds } from "@/core/time/calendarDays";
import type { FinishedResultsFilter, ResultsMatchType } from "./FinishedResultsFilter";

/**
 * In seconds. Requests for a period are moved back by this much, since the backend dates its games that
 * much earlier.
 */
const fileDelay = 7200;

/** The results of a sport, of one competition or of all. */
export function buildResultsRequest(
  type: ResultsMatchType,
  { sportId, competitionId, period }: FinishedResultsFilter,
): Command {
  const isLive = type === "live";
  const { from_date, to_date } = timesOf(period);
  const delay = period ? fileDelay : 0;
  return {
    command: "get_result_games",
    params: {
      from_date: from_date - delay,
      to_date: to_date - delay,
      is_date_ts: 1,
      live: isLive ? 1 : 0,
      sport_id: sportId,
      ...(competitionId !== undefined && { competition_id: competitionId }),
    },
    rid: isLive ? "GET_LIVE_MATCHES_RESULT" : "GET_FINISHED_MATCHES_RESULT",
  };
}

/** Which sports and competitions have results. */
export const buildActiveCompetitionsRequest = (
  type: ResultsMatchType,
  period: CalendarPeriod | undefined,
): Command => ({
  command: "get_active_competitions",
  params: { ...timesOf(period), ...(type === "live" && { is_live: true }) },
  rid: `GET_ACTIVE_COMPETITIONS_${type.toUpperCase()}`,
});

/** The winning outcomes of one game. */
export const buildEventResultsRequest = (gameId: string): Command => ({
  command: "get_results",
  params: { game_id: gameId },
  rid: "GET_EVENT_RESULTS",
});

/** Without a period: today, until now. */
function timesOf(period: CalendarPeriod | undefined) {
  if (!period) {
    const start = startOfDay(today()).getTime() / 1000;
    return { from_date: start, to_date: Math.round(Date.now() / 1000) };
  }
  const { start, end } = toEpochSeconds(period);
  return { from_date: start, to_date: end };
}
