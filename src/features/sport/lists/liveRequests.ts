/*
 * Builds the requests for live games in parts: one for the tree of all sports with the names of
 * their games, and two for a single sport, its markets and its scores. The builders only return a
 * command; sending it is left to the caller. The answers can be joined by game id, which all three
 * ask for. The player's filter enters through `hasBetCloud` alone, and just in "sport" mode.
 */
import type { Command, JsonObject } from "@/core/backend/protocol";
import { esportSportIds } from "@/core/sport/catalog/esportSportIds";
import { headMarketCondition, winnerMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";

/**
 * In "eSport" mode the tree is limited to `esportSportIds`, the markets use the winner condition,
 * and the player's filter is ignored.
 */
export type SportListMode = "sport" | "eSport";

/** All live games of all sports, without their markets. */
export function buildLiveSportsRequest(mode: SportListMode, filter: SportFilterState): Command {
  // Where a condition below is false, the spread adds no key at all, so the request has no empty
  // `competition` condition.
  const isSport = mode === "sport";
  return {
    command: "get",
    params: {
      source: "betting",
      what: {
        sport: ["id", "name", "alias", "order"],
        region: ["id", "name", "alias", "order"],
        competition: ["id", "order", "name", "info", ...(isSport ? ["cloud_available"] : [])],
        game: [
          "id",
          "team1_name",
          "team2_name",
          "start_ts",
          "team1_id",
          "team2_id",
          "type",
          "order",
        ],
      },
      where: {
        game: { type: 1 },
        sport: isSport
          ? { type: { "@ne": 1 } }
          : { type: { "@ne": 1 }, id: { "@in": esportSportIds } },
        ...(isSport && filter.hasBetCloud && { competition: cloudAvailableFilter(filter) }),
      },
    },
    rid: isSport ? "LIVE_SPORTS_STATIC" : "LIVE_SPORTS_STATIC_ESPORT",
  };
}

/** The main markets of one sport's live games. The answer leaves out games that have none. */
export const buildSportMarketsRequest = (
  mode: SportListMode,
  sportId: number,
  filter: SportFilterState,
): Command =>
  buildSportRequest(mode, sportId, filter, "SPORT_MARKETS", {
    what: {
      game: ["id"],
      market: sportTreeQueryFields.market,
      event: sportTreeQueryFields.event,
    },
    where: { market: mode === "sport" ? headMarketCondition : winnerMarketCondition },
  });

/** Scores and times of one sport's live games, whether or not they have a main market. */
export const buildSportScoresRequest = (
  mode: SportListMode,
  sportId: number,
  filter: SportFilterState,
): Command =>
  buildSportRequest(mode, sportId, filter, "SPORT_SCORES", {
    what: {
      game: [
        "id",
        "info",
        "text_info",
        "is_blocked",
        "stats",
        "video_provider",
        "is_stat_available",
        "is_itf",
        "is_live",
        "markets_count",
        "sportcast_id",
      ],
    },
    where: {},
  });

/**
 * Shared by the markets and scores requests, so that both select the same games of a sport apart
 * from the caller's own conditions.
 */
function buildSportRequest(
  mode: SportListMode,
  sportId: number,
  filter: SportFilterState,
  name: string,
  { what, where }: { readonly what: JsonObject; readonly where: JsonObject },
): Command {
  // The caller's `what` and `where` are spread after the common keys, so a `game` or `sport`
  // condition passed in would replace the one here. The `rid` joins name and sport: for sport 4
  // the two requests are `SPORT_MARKETS_4` and `SPORT_SCORES_4`, which keeps their answers apart.
  return {
    command: "get",
    params: {
      source: "betting",
      what: { sport: ["id"], region: ["id"], competition: ["id"], ...what },
      where: {
        game: { type: 1 },
        sport: { id: sportId },
        ...where,
        ...(mode === "sport" &&
          filter.hasBetCloud && { competition: cloudAvailableFilter(filter) }),
      },
    },
    rid: `${name}_${sportId}`,
  };
}
