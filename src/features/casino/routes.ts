/*
 * Maps the names of the casino's pages to functions that import the page's module and resolve to
 * its component. Nothing is imported until a function is called, so a page's code isn't run for a
 * player who never opens it.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const casinoRoutes: Routes = {
  // Every entry follows this pattern. The path must be a literal, since the bundler resolves
  // imports while building, and the module must export the component by name. Calling the function
  // again gives the module that is already loaded.
  AIRecommendedCasinoSlotsPage: async () =>
    (await import("./screens/AIRecommendedCasinoSlotsPage")).AIRecommendedCasinoSlotsPage,
  CasinoGamePage: async () => (await import("./screens/CasinoGamePage")).CasinoGamePage,
  // The providers page opens this one by its key, with a lobby and the picked names.
  CasinoGamesPage: async () => (await import("./screens/CasinoGamesPage")).CasinoGamesPage,
  CasinoPage: async () => (await import("./screens/CasinoPage")).CasinoPage,
  CasinoProvidersPage: async () =>
    (await import("./screens/CasinoProvidersPage")).CasinoProvidersPage,
  GamesChapterPage: async () => (await import("./screens/GamesChapterPage")).GamesChapterPage,
  JackpotsPage: async () => (await import("./screens/JackpotsPage")).JackpotsPage,
  LiveCasinoPage: async () => (await import("./screens/LiveCasinoPage")).LiveCasinoPage,
  PinnaclePage: async () => (await import("./screens/PinnaclePage")).PinnaclePage,
  PokerPage: async () => (await import("./screens/PokerPage")).PokerPage,
  PredictorPage: async () => (await import("./screens/PredictorPage")).PredictorPage,
  // The "view all" buttons of both rows of suggested games open this key, so renaming it means
  // changing them, too.
  RecommendedCasinoSlotsScreen: async () =>
    (await import("./screens/RecommendedCasinoSlotsScreen")).RecommendedCasinoSlotsScreen,
  SlotsPage: async () => (await import("./screens/SlotsPage")).SlotsPage,
  TournamentDetailsPage: async () =>
    (await import("./screens/TournamentDetailsPage")).TournamentDetailsPage,
  TournamentFiltersPage: async () =>
    (await import("./screens/TournamentFiltersPage")).TournamentFiltersPage,
  TournamentsPage: async () => (await import("./screens/TournamentsPage")).TournamentsPage,
  TvGamesPage: async () => (await import("./screens/TvGamesPage")).TvGamesPage,
  VirtualGamesPage: async () => (await import("./screens/VirtualGamesPage")).VirtualGamesPage,
  VirtualSportsPage: async () => (await import("./screens/VirtualSportsPage")).VirtualSportsPage,
};
