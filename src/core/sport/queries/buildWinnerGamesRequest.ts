import type { Command, Condition } from "@/core/backend/protocol";
import { winnerMarketCondition } from "./conditions";
import { sportTreeQueryFields } from "./sportTreeQueryFields";

/** These games with the prices of who wins; nothing where there are none to ask for. */
export const buildWinnerGamesRequest = (
  rid: string,
  gameIds: readonly number[] = [],
  sport?: Condition,
): Command | undefined =>
  gameIds.length === 0
    ? undefined
    : {
        command: "get",
        params: {
          source: "betting",
          what: sportTreeQueryFields,
          where: { sport, game: { id: { "@in": gameIds } }, market: winnerMarketCondition },
        },
        rid,
      };
