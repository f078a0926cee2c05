import type { Command, Condition } from "@/core/backend/protocol";
import { winnerMarketCondition } from "./conditions";
import { sportTreeQueryFields } from "./sportTreeQueryFields";

/** Requests these games with the prices of the winner market; `undefined` without game ids. */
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
