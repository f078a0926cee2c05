/*
 * Maps the name of each page to a loader for its component. A loader imports the screen's module
 * when it is called, so listing a page here doesn't load its code, and a repeated call gets the
 * module that is already loaded. It then picks the component by its named export.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * A static import of a screen elsewhere in the startup code would load it early and undo this.
 * Renaming a screen's export means changing its loader too.
 */
export const sportRoutes: Routes = {
  BoostedOddsPage: async () => (await import("./screens/BoostedOddsPage")).BoostedOddsPage,
  CompetitionPage: async () => (await import("./screens/CompetitionPage")).CompetitionPage,
  DudBuilderGamesPage: async () =>
    (await import("./screens/DudBuilderGamesPage")).DudBuilderGamesPage,
  ESportPage: async () => (await import("./screens/ESportPage")).ESportPage,
  FilterSportPage: async () => (await import("./screens/FilterSportPage")).FilterSportPage,
  GamesListPage: async () => (await import("./screens/GamesListPage")).GamesListPage,
  LiveCalendarPage: async () => (await import("./screens/LiveCalendarPage")).LiveCalendarPage,
  LivePage: async () => (await import("./screens/LivePage")).LivePage,
  OlympicsGamesPage: async () => (await import("./screens/OlympicsGamesPage")).OlympicsGamesPage,
  PopularBetsPage: async () => (await import("./screens/PopularBetsPage")).PopularBetsPage,
  PrematchPage: async () => (await import("./screens/PrematchPage")).PrematchPage,
  RecommendedMatchesPage: async () =>
    (await import("./screens/RecommendedMatchesPage")).RecommendedMatchesPage,
  RegionCompetitionsPage: async () =>
    (await import("./screens/RegionCompetitionsPage")).RegionCompetitionsPage,
  SportPage: async () => (await import("./screens/SportPage")).SportPage,
  SwipeCardsPage: async () => (await import("./screens/SwipeCardsPage")).SwipeCardsPage,
  TodayGamesPage: async () => (await import("./screens/TodayGamesPage")).TodayGamesPage,
  UpcomingEventsPage: async () => (await import("./screens/UpcomingEventsPage")).UpcomingEventsPage,
};
