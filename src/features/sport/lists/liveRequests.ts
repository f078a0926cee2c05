import type { Command } from "@/core/backend/protocol";
import { esportSportIds } from "@/core/sport/catalog/esportSportIds";
import { headMarketCondition } from "./HeadMarketFilter";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";
import { sportTreeQueryFields } from "./sportTreeQueryFields";

export type SportListMode = "sport" | "eSport";

/** All live games of all sports, without their markets. */
export function buildLiveSportsRequest(mode: SportListMode, filter: SportFilterState): Command {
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

/** What changes by the second in one sport's live games: scores, times and the main markets. */
export function buildSportMarketsRequest(
  mode: SportListMode,
  sportId: number,
  filter: SportFilterState,
): Command {
  const isSport = mode === "sport";
  return {
    command: "get",
    params: {
      source: "betting",
      what: {
        sport: ["id"],
        region: ["id"],
        competition: ["id"],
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
        market: sportTreeQueryFields.market,
        event: sportTreeQueryFields.event,
      },
      where: {
        game: { type: 1 },
        sport: { id: sportId },
        market: isSport
          ? headMarketCondition
          : { type: { "@in": ["P1P2", "P1XP2"] }, display_key: "WINNER", display_sub_key: "MATCH" },
        ...(isSport && filter.hasBetCloud && { competition: cloudAvailableFilter(filter) }),
      },
    },
    // Two lists may want the same sport: each knows its own answer by the name.
    rid: `SPORT_MARKETS_${isSport ? "" : "ESPORT_"}${sportId}`,
  };
}
