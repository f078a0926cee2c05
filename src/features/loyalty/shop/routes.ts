/*
 * Maps page names to loaders, so that a screen's module is imported only when its loader is
 * called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const shopRoutes: Routes = {
  LoyaltyExchangePointsPage: async () =>
    (await import("./screens/LoyaltyExchangePointsPage")).LoyaltyExchangePointsPage,
  LoyaltyExchangeShopPage: async () =>
    (await import("./screens/LoyaltyExchangeShopPage")).LoyaltyExchangeShopPage,
};
