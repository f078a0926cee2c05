import type { Command, JsonObject } from "@/core/backend/protocol";
import { headMarketCondition, upcomingGameCondition } from "./conditions";
import { sportTreeQueryFields } from "./sportTreeQueryFields";

/**
 * Requests the upcoming games of all sports that also match the `game` filter, with their main markets.
 */
export const buildUpcomingGamesRequest = (rid: string, game: JsonObject): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      sport: { type: { "@ne": 1 } },
      game: { ...upcomingGameCondition, ...game },
      market: headMarketCondition,
    },
  },
  rid,
});
