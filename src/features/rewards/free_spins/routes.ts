/*
 * Maps page names to loaders, which import a screen's module only when they are called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const freeSpinsRoutes: Routes = {
  FreeSpinsDetailsPage: async () =>
    (await import("./screens/FreeSpinsDetailsPage")).FreeSpinsDetailsPage,
  FreeSpinsPage: async () => (await import("./screens/FreeSpinsPage")).FreeSpinsPage,
};
