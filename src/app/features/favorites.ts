import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { favoritesRoutes } from "@/features/favorites/routes";
import { MyTeamsSearchController } from "@/features/favorites/teams/MyTeamsSearchController";
import { TeamSearchService } from "@/features/favorites/teams/TeamSearchService";
import { TeamsGamesController } from "@/features/favorites/teams/TeamsGamesController";
import ar from "@/features/favorites/texts/ar.json";
import de from "@/features/favorites/texts/de.json";
import en from "@/features/favorites/texts/en.json";
import { FavoriteGamesController } from "@/features/stars/FavoriteGamesController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Starred games, and the player's teams. */
export const favorites: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const stars = new FavoritesController(services.get(Preferences));
    services.registerInstance(FavoritesController, stars);
    services.registerLazy(
      FavoriteGamesController,
      () => new FavoriteGamesController(socket, stars),
    );
    services.registerLazy(
      FavoriteTeamsController,
      () => new FavoriteTeamsController(socket, services.get(UserSessionController)),
    );
    services.registerFactory(
      TeamsGamesController,
      () => new TeamsGamesController(socket, services.get(FavoriteTeamsController)),
    );
    services.registerFactory(
      MyTeamsSearchController,
      () => new MyTeamsSearchController(new TeamSearchService()),
    );
    services.registerFactory(
      FavoriteCasinoGames,
      () => new FavoriteCasinoGames(services.get(CasinoCatalog), stars),
    );
  },
  rows: [
    row({ type: FavoritesController, when: "lazy" }),
    row({ type: FavoriteGamesController, when: "lazy" }),
    row({ type: FavoriteTeamsController, when: "lazy" }),
  ],
  routes: favoritesRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
