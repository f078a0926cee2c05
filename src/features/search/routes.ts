/*
 * Imports the search page's module only when its route is loaded.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const searchRoutes: Routes = {
  SearchPage: async () => (await import("./screens/SearchPage")).SearchPage,
};
