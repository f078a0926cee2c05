/*
 * Registers the controllers for starred games and favorite teams. The two that hold the stars and
 * the teams are built at once, and the others receive these same objects, so a change made in one
 * place is seen by all. Preferences and the socket must therefore be registered before.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { FavoriteGamesController } from "@/features/favorites/FavoriteGamesController";
import { FavoritesController } from "@/features/favorites/FavoritesController";
import { FavoriteTeamsController } from "@/features/favorites/teams/FavoriteTeamsController";
import { MyTeamsSearchController } from "@/features/favorites/teams/MyTeamsSearchController";
import { TeamSearchService } from "@/features/favorites/teams/TeamSearchService";
import { TeamsGamesController } from "@/features/favorites/teams/TeamsGamesController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Starred games, and the player's teams. */
export function registerFavorites(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const stars = new FavoritesController(services.get(Preferences));
  services.registerInstance(FavoritesController, stars);
  // Shares `stars` with the casino favorites below, so sports and casino games are starred in one
  // place.
  services.registerLazy(FavoriteGamesController, () => new FavoriteGamesController(socket, stars));
  const teams = new FavoriteTeamsController(socket);
  services.registerInstance(FavoriteTeamsController, teams);
  // Each games controller made here works with the one registered `teams`, the same object that
  // the row below keeps up to date with the player.
  services.registerFactory(TeamsGamesController, () => new TeamsGamesController(socket, teams));
  services.registerFactory(
    MyTeamsSearchController,
    () => new MyTeamsSearchController(new TeamSearchService()),
  );
  // The catalog is looked up on creation, so the casino may be registered after the favorites.
  services.registerFactory(
    FavoriteCasinoGames,
    () => new FavoriteCasinoGames(services.get(CasinoCatalog), stars),
  );
}

export const favoritesRows: readonly RootRow[] = [
  row({ type: FavoritesController, when: "lazy" }),
  row({ type: FavoriteGamesController, when: "lazy" }),
  row({
    type: FavoriteTeamsController,
    when: "lazy",
    follows: [UserSessionController],
    // The session is followed only for the moment of change. The id itself comes from
    // `currentUserId()`, which is empty after a logout, so guests are passed on as an empty id.
    update: (teams) => teams.followPlayer(currentUserId()),
  }),
];
