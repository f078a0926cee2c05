/*
 * Maps page names to loaders that import each history screen only when it's asked for.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const bonusHistoryRoutes: Routes = {
  BonusHistoryFilterPage: async () =>
    (await import("./screens/BonusHistoryFilterPage")).BonusHistoryFilterPage,
  BonusHistoryPage: async () => (await import("./screens/BonusHistoryPage")).BonusHistoryPage,
};
