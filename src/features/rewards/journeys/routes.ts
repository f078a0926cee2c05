/*
 * Loads the journey page only when it's opened.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const journeysRoutes: Routes = {
  BonusJourneyPage: async () => (await import("./screens/BonusJourneyPage")).BonusJourneyPage,
};
