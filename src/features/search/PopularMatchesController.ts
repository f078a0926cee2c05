/*
 * Subscribes to the promoted games, limited to the markets that `winnerMarketCondition` lets
 * through. Nothing is requested until `start` is called.
 */
import type { Command } from "@/core/backend/protocol";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { winnerMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** The games that the site promotes, of all sports. */
export class PopularMatchesController extends GameListSubscription {
  start() {
    // Hands over the builder itself, not a finished command, so `open` decides when the command is
    // built.
    this.open(buildPopularMatchesRequest);
  }
}

const buildPopularMatchesRequest = (): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: { game: { promoted: true }, market: winnerMarketCondition },
  },
  rid: "SUBS_POPULAR_MATCHES",
});
