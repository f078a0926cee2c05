import type { Routes } from "@/core/navigation/PageProps";

export const noticesRoutes: Routes = {
  WhatsNewDetailsPage: async () =>
    (await import("./screens/WhatsNewDetailsPage")).WhatsNewDetailsPage,
  WhatsNewPage: async () => (await import("./screens/WhatsNewPage")).WhatsNewPage,
};
