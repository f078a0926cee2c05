import { buildSettings } from "@/core/config/buildSettings";
import type { Routes } from "@/core/navigation/PageProps";

export const shellRoutes: Routes = {
  MainNavigationPage: async () => (await import("./screens/MainNavigationPage")).MainNavigationPage,
  NoConnectionPage: async () => (await import("./screens/NoConnectionPage")).NoConnectionPage,
  SelectPage: async () => (await import("./screens/SelectPage")).SelectPage,
  ...(buildSettings.environment !== "prod" && {
    ComponentsPage: async () => (await import("./screens/ComponentsPage")).ComponentsPage,
  }),
};
