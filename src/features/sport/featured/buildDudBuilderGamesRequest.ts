import type { Command } from "@/core/backend/protocol";
import { buildUpcomingGamesRequest } from "@/core/sport/queries/buildUpcomingGamesRequest";

/** The upcoming games that the bet builder's provider knows, too. */
export const buildDudBuilderGamesRequest = (): Command =>
  buildUpcomingGamesRequest("GET_GAMES_BY_DUD_BUILDER", { sportcast_id: { "@gt": 1 } });
