import type { Command, JsonObject } from "@/core/backend/protocol";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { upcomingGameCondition, winnerMarketCondition } from "@/core/sport/queries/conditions";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";

// Fields of the menu: sports, regions and competitions, with the number of games in each competition.

const counts = {
  sport: ["id", "name", "alias", "order"],
  competition: ["id", "order", "name", "info"],
  region: ["id", "name", "alias", "order"],
  game: "@count",
};

const upcoming = { type: { "@in": [0, 2] } };

/** Id of the sport for pool bets on races, which have lists of their own. */
const poolRaces = 181;

/** The whole menu, as it is first shown. */
export const buildAllPrematchSportsRequest = (): Command =>
  buildRequest("SUBS_PREMATCH_SPORTS", counts, {
    game: upcoming,
    sport: { type: { "@ne": 1 }, id: { "@nin": [poolRaces] } },
  });

/**
 * The menu of games that start within `seconds` and pass the player's filter; with `gameIds`, of these
 * games only.
 */
export const buildPrematchSportsRequest = (
  filter: SportFilterState,
  seconds: number,
  gameIds: readonly number[] = [],
): Command =>
  buildRequest(
    "SUBS_PREMATCH_SPORTS",
    { ...counts, competition: [...counts.competition, "cloud_available"] },
    {
      game: {
        "@or": [{ visible_in_prematch: 1 }, upcoming],
        sportcast_id: betBuilderCondition(filter),
        start_ts: buildTimeRangeFilter(seconds),
        ...(gameIds.length > 0 && { id: { "@in": gameIds } }),
      },
      sport: { type: { "@nin": [1, 4] } },
      competition: cloudAvailableFilter(filter),
    },
  );

/**
 * The ids of all upcoming games, for flags that the backend can't apply. A single request, not a
 * subscription.
 */
export const buildAllPrematchGamesRequest = (filter: SportFilterState, seconds: number): Command =>
  buildRequest(
    "GET_ALL_PREMATCH_GAMES",
    { game: ["id"] },
    {
      game: {
        ...upcomingGameCondition,
        start_ts: buildTimeRangeFilter(seconds),
        sportcast_id: betBuilderCondition(filter),
      },
      sport: { "@and": [{ type: { "@ne": 1 } }] },
      market: winnerMarketCondition,
    },
  );

export const buildPrematchEsportsRequest = (): Command =>
  buildRequest("SUBS_PREMATCH_ESPORTS", counts, { game: upcoming, sport: { type: 0 } });

export const prematchFilterRequest = (seconds: number): Command =>
  buildRequest("PREMATCH_ESPORTS_FILTER", counts, {
    game: { ...upcoming, start_ts: buildTimeRangeFilter(seconds) },
    sport: { type: 0 },
  });

const betBuilderCondition = ({ hasBetBuilder }: SportFilterState): JsonObject =>
  hasBetBuilder ? { "@gt": 0 } : {};

const buildRequest = (rid: string, what: JsonObject, where: JsonObject): Command => ({
  command: "get",
  params: { source: "betting", what, where },
  rid,
});
