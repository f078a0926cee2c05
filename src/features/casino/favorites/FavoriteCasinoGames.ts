import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import type { FavoritesController } from "@/features/stars/FavoritesController";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

/** The casino games with a star, as long as the catalogue has them. */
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

  /** Loads them. One that loses its star leaves at once, and a new one brings its game. */
  open() {
    let ids = this.favorites.casinoIds;
    const follow = () => {
      const former = ids;
      ids = this.favorites.casinoIds;
      if (ids === former) return;
      const hasNew = ids.length > former.length;
      const shown = hasNew ? this.games : this.games.filter(({ id }) => ids.includes(id));
      // What is on its way, or has failed, was asked for with the former stars.
      if (hasNew || this.status !== "loaded") this.clear();
      this.games = shown;
      this.notify();
      this.start();
    };
    this.own(this.favorites.addListener(follow));
    // At home nothing else would.
    this.own(retryWithBackoff(this));
    this.start();
  }
}
