import type { Routes } from "@/core/navigation/PageProps";

export const webRoutes: Routes = {
  AppWebPage: async () => (await import("./screens/AppWebPage")).AppWebPage,
};
