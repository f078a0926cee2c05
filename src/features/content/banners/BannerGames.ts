import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** The games on banners, with the odds of their match winner: one subscription for all banners. */
export class BannerGames extends GameListSubscription {
  private ids: readonly number[] = [];

  start() {
    this.own(retryWithBackoff(this));
  }

  /**
   * Subscribes to the games of all banners. If banners are only removed, their games stay subscribed:
   * that costs nothing.
   */
  setGames(gameIds: readonly number[]) {
    if (gameIds.every((id) => this.ids.includes(id))) return;
    const isFirst = this.ids.length === 0;
    this.ids = gameIds;
    if (isFirst) this.open(() => buildBannerGamesRequest(this.ids));
    else this.refresh();
  }
}

const buildBannerGamesRequest = (gameIds: readonly number[]): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      game: { id: { "@in": gameIds } },
      market: { "@or": [{ display_key: "WINNER", display_sub_key: "MATCH" }] },
    },
  },
  rid: "SUBSCRIBE_TOP_BANNERS_GAMES",
});
