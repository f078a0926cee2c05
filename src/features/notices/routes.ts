/*
 * Maps the names of the notice pages to functions that import a page's module only when they are
 * called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const noticesRoutes: Routes = {
  NotificationPreferencesPage: async () =>
    (await import("./screens/NotificationPreferencesPage")).NotificationPreferencesPage,
  WhatsNewDetailsPage: async () =>
    (await import("./screens/WhatsNewDetailsPage")).WhatsNewDetailsPage,
  WhatsNewPage: async () => (await import("./screens/WhatsNewPage")).WhatsNewPage,
};
