import type { Routes } from "@/core/navigation/PageProps";

export const casinoRoutes: Routes = {
  CasinoGamePage: async () => (await import("./screens/CasinoGamePage")).CasinoGamePage,
  CasinoGamesPage: async () => (await import("./screens/CasinoGamesPage")).CasinoGamesPage,
  CasinoPage: async () => (await import("./screens/CasinoPage")).CasinoPage,
  CasinoProvidersPage: async () =>
    (await import("./screens/CasinoProvidersPage")).CasinoProvidersPage,
  LiveCasinoPage: async () => (await import("./screens/LiveCasinoPage")).LiveCasinoPage,
  SlotsPage: async () => (await import("./screens/SlotsPage")).SlotsPage,
  TournamentDetailsPage: async () =>
    (await import("./screens/TournamentDetailsPage")).TournamentDetailsPage,
  TournamentFiltersPage: async () =>
    (await import("./screens/TournamentFiltersPage")).TournamentFiltersPage,
  TournamentsPage: async () => (await import("./screens/TournamentsPage")).TournamentsPage,
};
