/*
 * Maps page names to loaders that import a screen's module only when called, so that importing
 * this table loads none of the screens.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const achievementsRoutes: Routes = {
  AchievementDetailsPage: async () =>
    (await import("./screens/AchievementDetailsPage")).AchievementDetailsPage,
  AchievementsInfoPage: async () =>
    (await import("./screens/AchievementsInfoPage")).AchievementsInfoPage,
  AchievementsPage: async () => (await import("./screens/AchievementsPage")).AchievementsPage,
  AchievementsWebPage: async () =>
    (await import("./screens/AchievementsWebPage")).AchievementsWebPage,
};
