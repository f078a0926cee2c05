/*
 * Maps each page name to a loader that imports the page's module when it's called, and resolves to
 * its component.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const homeRoutes: Routes = {
  GamesPage: async () => (await import("./screens/GamesPage")).GamesPage,
  HomePage: async () => (await import("./screens/HomePage")).HomePage,
  PartnerProductPage: async () => (await import("./screens/PartnerProductPage")).PartnerProductPage,
  StoryViewerPage: async () => (await import("./screens/StoryViewerPage")).StoryViewerPage,
};
