import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import type { FavoritesController } from "@/features/stars/FavoritesController";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

/** The player's starred casino games, as far as the catalogue still has them. */
export class FavoriteCasinoGames extends CasinoGamePages {
  constructor(
    catalog: CasinoCatalog,
    private readonly favorites: FavoritesController,
  ) {
    super(async (_, signal) => {
      const games = await catalog.fetchGamesByIds(favorites.casinoIds, signal);
      return { games, total: games.length, currentPage: 1, lastPage: 1 };
    });
  }

  /**
   * Loads the games and follows the player's favourites: a game that loses its star goes at once, one
   * that gets a star is loaded.
   */
  open() {
    let ids = this.favorites.casinoIds;
    const follow = () => {
      const former = ids;
      ids = this.favorites.casinoIds;
      if (ids === former) return;
      const hasNew = ids.length > former.length;
      const shown = hasNew ? this.games : this.games.filter(({ id }) => ids.includes(id));
      // Starts over: a request that is running or has failed was for the former list of favourites.
      if (hasNew || this.status !== "loaded") this.clear();
      this.games = shown;
      this.notify();
      this.start();
    };
    this.own(this.favorites.addListener(follow));
    // Retries by itself, since the home page has no button for that.
    this.own(retryWithBackoff(this));
    this.start();
  }
}
