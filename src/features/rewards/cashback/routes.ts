/*
 * Maps the cashback page's name to a function that imports it when called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const cashbackRoutes: Routes = {
  CashbackPage: async () => (await import("./screens/CashbackPage")).CashbackPage,
};
