/*
 * Turns a set of game ids into one `get` command, whose filter and `rid` come from the same sorted
 * list.
 */
import type { Command } from "@/core/backend/protocol";
import { headMarketCondition } from "./conditions";
import { wholeGameQueryFields } from "./wholeGameQueryFields";

/** Requests these games with their main markets, from all sports. */
export function buildGamesListRequest(gameIds: readonly number[]): Command {
  // Sorted as numbers on a copy: the caller's array stays untouched, and [12, 5] gives the same
  // `rid` as [5, 12].
  const ids = [...gameIds].sort((a, b) => a - b);
  return {
    command: "get",
    params: {
      source: "betting",
      what: wholeGameQueryFields,
      where: { game: { id: { "@in": ids } }, market: headMarketCondition },
    },
    rid: `SUBS_GAMES_LIST_[${ids.join(", ")}]`,
  };
}
