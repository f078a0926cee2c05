/*
 * Subscribes to promoted games with their match winner market, and retries with backoff. The
 * request is built by a function of its own, which other modules can import.
 */
import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/**
 * The backend applies this limit, as part of the query.
 */
const maxGames = 30;

/** Games featured by the site, without e-sports. */
export class TopGamesController extends GameListSubscription {
  start() {
    this.own(retryWithBackoff(this));
    this.open(buildTopGamesSubscription);
  }
}

/**
 * Returns a new command with each call; only `sportTreeQueryFields` is shared between them.
 */
export const buildTopGamesSubscription = (): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      game: { promoted: true, "@limit": maxGames },
      market: { display_key: "WINNER", display_sub_key: "MATCH" },
      sport: { type: { "@ne": 0 } },
    },
  },
  rid: "SUBSCRIBE_TOP_GAMES",
});
