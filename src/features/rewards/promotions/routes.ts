/*
 * Imports each screen of the promotions only when its route's function is called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const promotionsRoutes: Routes = {
  PromotionDetailsPage: async () =>
    (await import("./screens/PromotionDetailsPage")).PromotionDetailsPage,
  PromotionsPage: async () => (await import("./screens/PromotionsPage")).PromotionsPage,
};
