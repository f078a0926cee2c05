import type { Command, JsonObject } from "@/core/backend/protocol";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { headMarketCondition, upcomingGameCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";

/** The competition, region and sport whose games a list shows; 0 for any. */
export interface GamesPlace {
  readonly competitionId: number;
  readonly regionId: number;
  readonly sportId: number;
}

/**
 * Includes bets on the winner of a competition: the menu counts them as games, and no other list has
 * them.
 */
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

/**
 * The competition's upcoming games that start within `seconds` and pass the filter; 0 means no limit.
 */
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
 * Repeats a request with all markets, for competitions whose games have no main market.
 * `display_sub_key` tells the markets of a half from those of the whole game.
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
