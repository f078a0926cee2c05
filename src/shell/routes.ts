/*
 * Maps the shell's pages to functions that load them. Each module is imported when its function is
 * called, so the pages don't add to the work at startup.
 */
import { buildSettings } from "@/core/config/buildSettings";
import type { Routes } from "@/core/navigation/PageProps";

export const shellRoutes: Routes = {
  CustomCalendar: async () => (await import("./screens/CustomCalendar")).CustomCalendar,
  CustomRoundedCalendar: async () =>
    (await import("./screens/CustomRoundedCalendar")).CustomRoundedCalendar,
  MainNavigationPage: async () => (await import("./screens/MainNavigationPage")).MainNavigationPage,
  NoConnectionPage: async () => (await import("./screens/NoConnectionPage")).NoConnectionPage,
  SelectPage: async () => (await import("./screens/SelectPage")).SelectPage,
  SelectSeveralPage: async () => (await import("./screens/SelectSeveralPage")).SelectSeveralPage,
  ...(buildSettings.environment !== "prod" && {
    // In `prod` the spread gets `false`, which adds no key, so the page has no route there.
    ComponentsPage: async () => (await import("./screens/ComponentsPage")).ComponentsPage,
  }),
};
