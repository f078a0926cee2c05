/*
 * Holds the ids of starred sport and casino games, keeps them in the preferences and tells
 * listeners about changes. Both lists are read once, on construction. A change then puts a new
 * array in place, stores it and notifies last, so listeners read the new state. Arrays aren't
 * changed in place: `FavoriteGamesController` compares `gameIds` by identity to tell whether the
 * sport games were affected.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { type CasinoGame, casinoCategoryOf } from "@/core/content/CasinoGame";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const sportsKey = "FAVORITES_SPORTS";
const casinoKey = "FAVORITES_CASINO";

/**
 * The ids of the starred games, for cards and tiles that show a star. `FavoriteGamesController` and
 * `FavoriteCasinoGames` have the games themselves.
 */
export class FavoritesController extends ChangeNotifier {
  /** In the order in which the player starred them. */
  gameIds: readonly number[];
  /** Ids of casino games, in the same order. */
  casinoIds: readonly string[];

  constructor(private readonly preferences: Preferences) {
    super();
    // Stored as strings: `["3", "x", "5"]` becomes `[3, 5]`, since `Number("x")` is NaN and no
    // integer.
    this.gameIds = preferences.read(sportsKey, []).map(Number).filter(Number.isInteger);
    this.casinoIds = preferences.read(casinoKey, []);
  }

  isSportFavourite(gameId: number): boolean {
    return this.gameIds.includes(gameId);
  }

  isCasinoFavourite(gameId: string): boolean {
    return this.casinoIds.includes(gameId);
  }

  toggleSportFavourite(gameId: number) {
    if (this.isSportFavourite(gameId)) this.forgetGames([gameId]);
    else this.save([...this.gameIds, gameId]);
  }

  toggleCasinoFavourite(game: CasinoGame) {
    // Read before the list changes, as it also picks the name of the event below.
    const isFavourite = this.isCasinoFavourite(game.id);
    this.casinoIds = isFavourite
      ? this.casinoIds.filter((id) => id !== game.id)
      : [...this.casinoIds, game.id];
    this.preferences.save(casinoKey, this.casinoIds);
    logAnalyticsEvent(isFavourite ? "casino_remove_from_favorite" : "casino_add_to_favorite", {
      casino_category: casinoCategoryOf(game),
      provider_id: game.providerTitle,
      game_id: game.id,
      place: "casino_game_card",
      user_id: currentUserId(),
    });
    this.notify();
  }

  /**
   * Ids without a star are ignored, but the list is saved and listeners are notified even then.
   */
  forgetGames(gameIds: readonly number[]) {
    this.save(this.gameIds.filter((id) => !gameIds.includes(id)));
  }

  private save(gameIds: readonly number[]) {
    this.gameIds = gameIds;
    this.preferences.save(sportsKey, gameIds.map(String));
    this.notify();
  }
}
