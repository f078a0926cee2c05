/*
 * Maps page names to functions that import a screen's module when called, so that the code of a
 * results page is loaded only once it's asked for.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const resultsRoutes: Routes = {
  CompetitionResultsPage: async () =>
    (await import("./screens/CompetitionResultsPage")).CompetitionResultsPage,
  EventResultsPage: async () => (await import("./screens/EventResultsPage")).EventResultsPage,
  ResultsMatchesFilter: async () =>
    (await import("./screens/ResultsMatchesFilter")).ResultsMatchesFilter,
  ResultsMatchesPage: async () => (await import("./screens/ResultsMatchesPage")).ResultsMatchesPage,
};
