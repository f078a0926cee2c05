/*
 * Builds the request for the data of one outcome and of the sport, competition, game and market
 * above it, naming the fields wanted at each level. The outcome's id, as text, becomes the `rid`;
 * the market only narrows the search when its id is known.
 */
import type { Command } from "@/core/backend/protocol";
import type { BetslipSelection } from "../BetslipSelection";

/**
 * `marketId` may be undefined here, since an outcome can be tapped without it.
 */
type Place = Pick<BetslipSelection, "eventId" | "gameId" | "marketId">;

/** One outcome, with what the slip shows and needs of its market and game. */
export const buildEventSubscriptionRequest = ({ eventId, gameId, marketId }: Place): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      sport: ["id"],
      competition: ["id"],
      game: [
        "id",
        "is_live",
        "team1_name",
        "team2_name",
        "team1_id",
        "team2_id",
        "is_blocked",
        "express_min_len",
        "_parent_id",
        "start_ts",
      ],
      market: ["id", "name", "express_id", "type", "extra_info", "prematch_express_id"],
      event: ["id", "price", "base", "name", "type", "ew_allowed", "sp_enabled"],
    },
    where: {
      game: { id: gameId },
      event: { id: eventId },
      ...(marketId !== undefined && { market: { id: marketId } }),
    },
  },
  rid: `${eventId}`,
});
