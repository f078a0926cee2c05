/*
 * Maps page names to functions that import their screens when called, so a screen's code is loaded
 * only on demand.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const developerRoutes: Routes = {
  DeveloperSettingsPage: async () =>
    (await import("./screens/DeveloperSettingsPage")).DeveloperSettingsPage,
  NetworkDebugPage: async () => (await import("./screens/NetworkDebugPage")).NetworkDebugPage,
  NetworkEntryPage: async () => (await import("./screens/NetworkEntryPage")).NetworkEntryPage,
};
