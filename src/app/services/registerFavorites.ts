import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { FavoriteGamesController } from "@/features/favorites/FavoriteGamesController";
import { FavoritesController } from "@/features/favorites/FavoritesController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Starred games, and the player's teams. */
export function registerFavorites(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const stars = new FavoritesController(services.get(Preferences));
  services.registerInstance(FavoritesController, stars);
  services.registerLazy(FavoriteGamesController, () => new FavoriteGamesController(socket, stars));
  services.registerFactory(
    FavoriteCasinoGames,
    () => new FavoriteCasinoGames(services.get(CasinoCatalog), stars),
  );
}

export const favoritesRows: readonly RootRow[] = [
  row({ type: FavoritesController, when: "lazy" }),
  row({ type: FavoriteGamesController, when: "lazy" }),
];
