import type { PageName } from "@/core/navigation/pages";

/**
 * The pages, apart from the main tabs, that show the betslip's bar at the bottom: players can pick
 * prices there.
 */
export const pagesWithPrices: ReadonlySet<PageName> = new Set<PageName>([
  "BoostedOddsPage",
  "CasinoPage",
  "CompetitionPage",
  "DudBuilderGamesPage",
  "ESportPage",
  "FavoritesPage",
  "GamePage",
  "GamesListPage",
  "GamesPage",
  "LiveCalendarPage",
  "LiveCasinoPage",
  "LivePage",
  "MyTeamsGamesPage",
  "OlympicsGamesPage",
  "PopularBetsPage",
  "PredefinedMultiplesPage",
  "PrematchPage",
  "RacingLandingPage",
  "RecommendedMatchesPage",
  "RegionCompetitionsPage",
  "SearchPage",
  "SlotsPage",
  "SportPage",
  "SwipeCardsPage",
  "TodayGamesPage",
  "UpcomingEventsPage",
]);
