/*
 * Imports the page's module only when the route's function is called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const appUpdateRoutes: Routes = {
  AppUpdatePage: async () => (await import("./screens/AppUpdatePage")).AppUpdatePage,
};
