/*
 * Maps the route's name to a loader that imports the page's module only when it's called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const levelRoutes: Routes = {
  LoyaltyV2Page: async () => (await import("./screens/LoyaltyV2Page")).LoyaltyV2Page,
};
