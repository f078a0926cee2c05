/*
 * Registers the controllers for the player's teams and adds the routes and texts of the favourites
 * pages. Both are registered as factories and the feature has no rows, so its controllers are
 * reached through the services.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { favoritesRoutes } from "@/features/favorites/routes";
import { MyTeamsSearchController } from "@/features/favorites/teams/MyTeamsSearchController";
import { TeamSearchService } from "@/features/favorites/teams/TeamSearchService";
import { TeamsGamesController } from "@/features/favorites/teams/TeamsGamesController";
import ar from "@/features/favorites/texts/ar.json";
import de from "@/features/favorites/texts/de.json";
import en from "@/features/favorites/texts/en.json";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import type { Feature } from "./Feature";

/** The pages of starred games, and of the player's teams. */
export const favorites: Feature = {
  register(services) {
    // FavoriteTeamsController comes from another feature, which has to be registered before this
    // function runs.
    services.registerFactory(
      TeamsGamesController,
      () =>
        new TeamsGamesController(services.get(CorvexSocket), services.get(FavoriteTeamsController)),
    );
    // The search service is created along with its controller and isn't registered, so nothing
    // else can get it from the services.
    services.registerFactory(
      MyTeamsSearchController,
      () => new MyTeamsSearchController(new TeamSearchService()),
    );
  },
  routes: favoritesRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
