/*
 * Maps the page names of the favorites to functions that import their screens only when called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const favoritesRoutes: Routes = {
  MyTeamsEditPage: async () => (await import("./screens/MyTeamsEditPage")).MyTeamsEditPage,
  MyTeamsGamesPage: async () => (await import("./screens/MyTeamsGamesPage")).MyTeamsGamesPage,
  FavoritesPage: async () => (await import("./screens/FavoritesPage")).FavoritesPage,
};
