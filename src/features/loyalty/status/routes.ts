/*
 * Maps page names to loaders that import a screen when its loader is called, so that this table
 * itself pulls in no screen code.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const statusRoutes: Routes = {
  LoyaltyMarketplacePage: async () =>
    (await import("./screens/LoyaltyMarketplacePage")).LoyaltyMarketplacePage,
  LoyaltyProgramPage: async () => (await import("./screens/LoyaltyProgramPage")).LoyaltyProgramPage,
  ShopOrderFilterPage: async () =>
    (await import("./screens/ShopOrderFilterPage")).ShopOrderFilterPage,
};
