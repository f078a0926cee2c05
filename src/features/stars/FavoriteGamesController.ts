import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { racingSports } from "@/core/sport/catalog/isRacingSport";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildWinnerGamesRequest } from "@/core/sport/queries/buildWinnerGamesRequest";
import type { FavoritesController } from "./FavoritesController";

/** The starred games, with their prices. Games that are over lose their star. */
export class FavoriteGamesController extends GameListSubscription {
  private starred: readonly number[] = [];
  private wasLoading = false;
  private lastCount = 0;

  constructor(
    private readonly client: Backend,
    private readonly favorites: FavoritesController,
  ) {
    super(client, (games) => games.filter(({ id }) => favorites.isSportFavourite(id)));
  }

  start() {
    this.starred = this.favorites.gameIds;
    this.own(this.addListener(() => this.onListChange()));
    this.own(retryWithBackoff(this));
    this.own(this.favorites.addListener(() => this.followStars()));
    this.open({
      request: () =>
        buildWinnerGamesRequest("SUBS_FAVORITE_GAMES", this.favorites.gameIds, {
          type: { "@ne": 1 },
        }),
    });
  }

  /** Optimistic: a game that lost its star is removed before the backend has answered. */
  private followStars() {
    const { gameIds } = this.favorites;
    // Only the favourites in the casino have changed.
    if (gameIds === this.starred) return;
    this.starred = gameIds;
    this.rearrange();
    this.refresh();
  }

  private onListChange() {
    const { status, games } = this;
    const mayHaveLost = this.wasLoading || games.length < this.lastCount;
    this.wasLoading = status === "loading";
    this.lastCount = games.length;
    if (status === "loaded" && mayHaveLost) this.checkMissing();
  }

  /**
   * Asks the backend which of the missing games still exist: one without prices is only missing for now.
   * Games that are gone lose their star.
   */
  private checkMissing() {
    const missing = this.favorites.gameIds.filter((id) => !this.find(id));
    if (missing.length === 0) return;
    const dispose = this.client.request(buildGameIdsRequest(missing), (outcome) => {
      const known =
        outcome.status === "answered" && (readJsonPath(outcome.answer, ["game"], "object") ?? {});
      if (!known) return;
      const lost = missing.filter((id) => !Object.hasOwn(known, String(id)));
      if (lost.length > 0) this.favorites.forgetGames(lost);
    });
    this.own(dispose, "lost");
  }
}

const buildGameIdsRequest = (gameIds: readonly number[]): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: { game: ["id"] },
    where: {
      sport: { id: { "@nin": racingSports } },
      game: { id: { "@in": gameIds }, show_type: { "@ne": "OUTRIGHT" } },
    },
  },
  rid: "GET_FAVORITE_GAME_IDS",
});
