import type { Routes } from "@/core/navigation/PageProps";

export const casinoRoutes: Routes = {
  SlotsPage: async () => (await import("./screens/SlotsPage")).SlotsPage,
};
