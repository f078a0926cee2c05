import type { Command, JsonMap } from "@/core/backend/protocol";
import { buildTimeRangeFilter } from "./buildTimeRangeFilter";
import { headMarketCondition } from "./HeadMarketFilter";
import { cloudAvailableFilter, type SportFilterState } from "./SportFilterState";
import { sportTreeQueryFields } from "./sportTreeQueryFields";

/** Where the games of a list are played; 0 for everywhere. */
export interface GamesPlace {
  readonly competitionId: number;
  readonly regionId: number;
  readonly sportId: number;
}

/** The games of a competition, running ones too. */
export const buildCompetitionGamesRequest = (place: GamesPlace): Command =>
  buildRequest(place, {
    sport: idCondition(place.sportId),
    region: idCondition(place.regionId),
    competition: idCondition(place.competitionId),
    game: {},
    market: headMarketCondition,
  });

/** Its upcoming games that start within so many seconds, 0 for all, as far as the filter lets them. */
export const buildFilteredPrematchGamesRequest = (
  place: GamesPlace,
  seconds: number,
  filter: SportFilterState,
): Command =>
  buildRequest(place, {
    game: {
      "@or": [{ type: { "@in": [0, 2] } }, { visible_in_prematch: 1, type: 1 }],
      start_ts: buildTimeRangeFilter(seconds),
      ...(filter.hasBetBuilder && { sportcast_id: { "@gt": 1 } }),
    },
    sport: { "@and": [{ type: { "@ne": 1 } }, { id: place.sportId }] },
    region: { id: place.regionId },
    market: headMarketCondition,
    competition: { ...idCondition(place.competitionId), ...cloudAvailableFilter(filter) },
  });

/** For a competition that has games, but none with a main market. */
export const buildPrematchGamesFallbackRequest = (place: GamesPlace): Command =>
  buildRequest(place, {
    sport: idCondition(place.sportId),
    region: {},
    competition: { id: place.competitionId },
    game: {},
    market: {},
  });

const idCondition = (id: number): JsonMap => (id === 0 ? {} : { id });

const buildRequest = (place: GamesPlace, where: JsonMap): Command => ({
  command: "get",
  params: { source: "betting", what: sportTreeQueryFields, where },
  // Whoever opens one competition after another must know whose games arrive.
  rid: ["SUBS_PREMATCH_GAMES", place.sportId, place.regionId, place.competitionId].join("_"),
});
