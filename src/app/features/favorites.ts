import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { favoritesRoutes } from "@/features/favorites/routes";
import { MyTeamsSearchController } from "@/features/favorites/teams/MyTeamsSearchController";
import { TeamSearchService } from "@/features/favorites/teams/TeamSearchService";
import { TeamsGamesController } from "@/features/favorites/teams/TeamsGamesController";
import ar from "@/features/favorites/texts/ar.json";
import de from "@/features/favorites/texts/de.json";
import en from "@/features/favorites/texts/en.json";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import type { Feature } from "./Feature";

/** The pages of starred games, and of the player's teams. */
export const favorites: Feature = {
  register(services) {
    services.registerFactory(
      TeamsGamesController,
      () =>
        new TeamsGamesController(services.get(CorvexSocket), services.get(FavoriteTeamsController)),
    );
    services.registerFactory(
      MyTeamsSearchController,
      () => new MyTeamsSearchController(new TeamSearchService()),
    );
    services.registerFactory(
      FavoriteCasinoGames,
      () => new FavoriteCasinoGames(services.get(CasinoCatalog), services.get(FavoritesController)),
    );
  },
  routes: favoritesRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
