import type { Command } from "@/core/backend/protocol";
import { headMarketCondition, upcomingGameCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** The upcoming games that the bet builder's provider knows, too. */
export const buildDudBuilderGamesRequest = (): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      sport: { type: { "@ne": 1 } },
      game: { ...upcomingGameCondition, sportcast_id: { "@gt": 1 } },
      market: headMarketCondition,
    },
  },
  rid: "GET_GAMES_BY_DUD_BUILDER",
});
