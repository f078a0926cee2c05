/*
 * Maps the names of the bonus pages to functions that import the matching screen when called, so
 * this table loads no screen by itself.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const bonusRoutes: Routes = {
  BonusDetailsPage: async () => (await import("./screens/BonusDetailsPage")).BonusDetailsPage,
  BonusesPage: async () => (await import("./screens/BonusesPage")).BonusesPage,
  CasinoBonusesPage: async () => (await import("./screens/CasinoBonusesPage")).CasinoBonusesPage,
  SportBonusesPage: async () => (await import("./screens/SportBonusesPage")).SportBonusesPage,
};
