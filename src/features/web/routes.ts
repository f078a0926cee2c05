/*
 * Maps page names to loaders that import a screen's module only when called and pick its component
 * out by name. Importing this table alone therefore doesn't load the code of the screens.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const webRoutes: Routes = {
  AppWebPage: async () => (await import("./screens/AppWebPage")).AppWebPage,
  BlogPage: async () => (await import("./screens/BlogPage")).BlogPage,
  InformationChaptersPage: async () =>
    (await import("./screens/InformationChaptersPage")).InformationChaptersPage,
  InformationPage: async () => (await import("./screens/InformationPage")).InformationPage,
  LeagueCentrePage: async () => (await import("./screens/LeagueCentrePage")).LeagueCentrePage,
  MiniGamePage: async () => (await import("./screens/MiniGamePage")).MiniGamePage,
  VideoPage: async () => (await import("./screens/VideoPage")).VideoPage,
};
