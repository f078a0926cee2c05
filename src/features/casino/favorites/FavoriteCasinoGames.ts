import type { FavoritesController } from "@/features/favorites/FavoritesController";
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
      if (ids.length > former.length) this.clear();
      if (ids.length < former.length) {
        this.games = this.games.filter(({ id }) => ids.includes(id));
        this.notify();
      }
      this.start();
    };
    this.own(this.favorites.addListener(follow));
    this.start();
  }
}
