/*
 * Imports the page's module only when its route function is called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const bonusRequestsRoutes: Routes = {
  BonusRequestPage: async () => (await import("./screens/BonusRequestPage")).BonusRequestPage,
};
