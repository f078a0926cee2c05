import type { Command, JsonObject } from "@/core/backend/protocol";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { headMarketCondition, upcomingGameCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";

/** Where the games of a list are played; 0 for everywhere. */
export interface GamesPlace {
  readonly competitionId: number;
  readonly regionId: number;
  readonly sportId: number;
}

/** The menu counts bets on who wins a whole competition among its games, and they have no other list. */
const listedMarketCondition = { "@or": [...headMarketCondition["@or"], { type: "Winner" }] };

/** The games of a competition, running ones too. */
export const buildCompetitionGamesRequest = (place: GamesPlace): Command =>
  buildRequest({
    sport: idCondition(place.sportId),
    region: idCondition(place.regionId),
    competition: idCondition(place.competitionId),
    game: {},
    market: listedMarketCondition,
  });

/** Its upcoming games that start within so many seconds, 0 for all, as far as the filter lets them. */
export const buildFilteredPrematchGamesRequest = (
  place: GamesPlace,
  seconds: number,
  filter: SportFilterState,
): Command =>
  buildRequest({
    game: {
      ...upcomingGameCondition,
      start_ts: buildTimeRangeFilter(seconds),
      ...(filter.hasBetBuilder && { sportcast_id: { "@gt": 1 } }),
    },
    sport: { "@and": [{ type: { "@ne": 1 } }, { id: place.sportId }] },
    region: { id: place.regionId },
    market: listedMarketCondition,
    competition: { ...idCondition(place.competitionId), ...cloudAvailableFilter(filter) },
  });

/**
 * The same games, for a competition that has some, but none with a main market. Among all markets,
 * those of a half must not pass for those of the game.
 */
export const buildPrematchGamesFallbackRequest = ({ params }: Command): Command =>
  buildRequest(
    { ...(params?.where as JsonObject), region: {}, market: {} },
    { ...sportTreeQueryFields, market: [...sportTreeQueryFields.market, "display_sub_key"] },
  );

const idCondition = (id: number): JsonObject => (id === 0 ? {} : { id });

const buildRequest = (where: JsonObject, what: JsonObject = sportTreeQueryFields): Command => ({
  command: "get",
  params: { source: "betting", what, where },
  rid: "SUBS_PREMATCH_GAMES",
});
