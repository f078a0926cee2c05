/*
 * Builds the "get" commands that fetch races. They share one helper, which adds the sport, region
 * and competition fields and filters by sport id and start time. The exported functions differ in
 * the fields they ask for, the request id and the time range.
 */
import type { Command, JsonObject } from "@/core/backend/protocol";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";
import { type RacingTypeEnum, racingTypes } from "./racingTypes";

const { sport, region, event } = sportTreeQueryFields;
const place = { sport, region, competition: ["id", "name", "order", "bog"] };

/**
 * The default time range is worked out at each call, not once when the module loads. Keys in
 * `what` would replace those of `place` with the same name.
 */
const buildRacesRequest = (
  rid: string,
  sportId: number,
  what: JsonObject,
  startTs = buildTimeRangeFilter(),
): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: { ...place, ...what },
    where: { sport: { id: sportId }, game: { start_ts: startTs } },
  },
  rid,
});

/** Upcoming races with their runners and prices. */
export const buildUpcomingRacesRequest = (type: RacingTypeEnum): Command =>
  buildRacesRequest(`UPCOMING_RACES_${type}`, racingTypes[type], {
    game: ["id", "start_ts", "info", "team1_name", "team2_name", "is_live", "is_blocked"],
    market: ["id", "type", "market_type", "display_key", "extra_info"],
    event: [...event, "original_order", "nonrunner", "ew_allowed", "sp_enabled"],
  });

/**
 * Fields for lists of races: no runners, but the each-way terms, which tell whether there are extra
 * places.
 */
const listed = {
  game: ["id", "start_ts", "team1_name", "is_live"],
  market: ["id", "market_type", "display_key", "extra_info"],
};

export const buildRacingDaysRequest = (type: RacingTypeEnum): Command =>
  buildRacesRequest(`RACING_DAY-RacingTabTypeEnum.racingDay_${type}`, racingTypes[type], listed);

/**
 * These ids take the place of the one in `racingTypes`, so the type reaches only the request id:
 * specials for horseRacing ask for sport 153 as "SPECIALS_RACING_horseRacing_specials". They also
 * pass an empty time filter instead of the default range.
 */
const sportsOnDemand = {
  futureRaces: { id: 180, rid: "FUTURE_RACING" },
  specials: { id: 153, rid: "SPECIALS_RACING" },
};

/** Races far ahead, or special bets that depend on several races. */
export const buildRacingTabRequest = (
  tab: keyof typeof sportsOnDemand,
  type: RacingTypeEnum,
): Command =>
  buildRacesRequest(
    `${sportsOnDemand[tab].rid}_${type}_${tab}`,
    sportsOnDemand[tab].id,
    listed,
    {},
  );
