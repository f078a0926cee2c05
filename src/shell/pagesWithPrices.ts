import type { PageName } from "@/core/navigation/pages";

/** Where players pick prices, beside the main tabs: the slip's bar stands at the foot of these pages. */
export const pagesWithPrices: ReadonlySet<PageName> = new Set<PageName>([
  "BoostedOddsPage",
  "CompetitionPage",
  "DudBuilderGamesPage",
  "ESportPage",
  "FavoritesPage",
  "GamePage",
  "GamesListPage",
  "LiveCalendarPage",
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
  "SportPage",
  "SwipeCardsPage",
  "TodayGamesPage",
]);
