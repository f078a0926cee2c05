import type { Routes } from "@/core/navigation/PageProps";

export const favoritesRoutes: Routes = {
  FavoritesPage: async () => (await import("./screens/FavoritesPage")).FavoritesPage,
};
