import type { PageName } from "@/core/navigation/pages";

/**
 * The pages, beside the main tabs, where players pick prices: the betslip's bar stands at their foot.
 */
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
