/*
 * Maps racing page names to loaders, which import a screen only when called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const racingRoutes: Routes = {
  RaceDayPage: async () => (await import("./screens/RaceDayPage")).RaceDayPage,
  RacingLandingPage: async () => (await import("./screens/RacingLandingPage")).RacingLandingPage,
};
