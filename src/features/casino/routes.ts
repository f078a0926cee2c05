import type { Routes } from "@/core/navigation/PageProps";

export const casinoRoutes: Routes = {
  CasinoGamePage: async () => (await import("./screens/CasinoGamePage")).CasinoGamePage,
  SlotsPage: async () => (await import("./screens/SlotsPage")).SlotsPage,
};
