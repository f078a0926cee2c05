import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const sportsKey = "FAVORITES_SPORTS";

/**
 * Which games have a star. `FavoriteGamesController` has the games themselves: cards only ask about
 * their own.
 */
export class FavoritesController extends ChangeNotifier {
  /** In the order in which the player starred them. */
  gameIds: readonly number[];

  constructor(private readonly preferences: Preferences) {
    super();
    this.gameIds = preferences.read(sportsKey, []).map(Number).filter(Number.isInteger);
  }

  isSportFavourite(gameId: number): boolean {
    return this.gameIds.includes(gameId);
  }

  toggleSportFavourite(gameId: number) {
    if (this.isSportFavourite(gameId)) this.forgetGames([gameId]);
    else this.save([...this.gameIds, gameId]);
  }

  forgetGames(gameIds: readonly number[]) {
    this.save(this.gameIds.filter((id) => !gameIds.includes(id)));
  }

  private save(gameIds: readonly number[]) {
    this.gameIds = gameIds;
    this.preferences.save(sportsKey, gameIds.map(String));
    this.notify();
  }
}
