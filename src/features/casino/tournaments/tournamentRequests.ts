/*
 * Builds the commands for listing, viewing and joining tournaments, without sending them. The
 * names used in the app are turned into the backend's numbers here, so callers don't handle codes.
 */
import type { Command } from "@/core/backend/protocol";
import type { TournamentFilter } from "./TournamentFilter";
import {
  productTypeId,
  type TournamentType,
  tournamentStatusCode,
  typeIdCode,
} from "./tournamentCodes";

/**
 * Cancelled, finished, running and future; "all" isn't counted. It must grow with the stages a
 * filter can hold.
 */
const allStages = 4;

export function buildTournamentListRequest(
  type: TournamentType,
  { statuses, registrationStarted, types }: TournamentFilter,
): Command {
  // A type is sent just when one is chosen: classic alone gives 1, while both or none leave the
  // field undefined.
  const [onlyType, ...otherTypes] = types;
  // No restriction is sent as an empty list. Running and future give [2, 3], but all four stages
  // give [].
  const isAny = statuses[0] === "all" || statuses.length === allStages;
  return {
    command: "get_tournament_list",
    params: {
      product_type_id: productTypeId(type),
      registration_started: registrationStarted || undefined,
      type_id: onlyType && otherTypes.length === 0 ? typeIdCode(onlyType) : undefined,
      stage_list: isAny ? [] : statuses.map(tournamentStatusCode),
    },
    rid: type === "casino" ? "GET_CASINO_TOURNAMENT_LIST" : "GET_SPORT_TOURNAMENT_LIST",
  };
}

export const buildTournamentDetailsRequest = (id: number): Command => ({
  command: "get_tournament",
  params: { tournament_id: id },
  rid: "GET_TOURNAMENT_DETAILS",
});

/** An unknown type is requested as sport. */
export const buildTournamentStatsRequest = (
  id: number,
  type: TournamentType = "sport",
): Command => ({
  command: "get_tournament_stats",
  params: { product_type_id: productTypeId(type), tournament_id: id },
  rid: "GET_TOURNAMENT_STATS",
});

export const buildJoinRequest = (id: number): Command => ({
  command: "join_to_tournament",
  params: { tournament_id: id },
  rid: "JOIN_TO_TOURNAMENT",
});
