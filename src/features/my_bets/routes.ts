/*
 * Maps page names to functions that load their components. The screens are imported dynamically,
 * so reading this table doesn't load them; a screen's module is fetched when its function is first
 * called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const myBetsRoutes: Routes = {
  BetsTab: async () => (await import("./screens/BetsTab")).BetsTab,
  DudDetailsPage: async () => (await import("./screens/DudDetailsPage")).DudDetailsPage,
  MyBetsFilter: async () => (await import("./screens/MyBetsFilter")).MyBetsFilter,
  MyBetsPage: async () => (await import("./screens/MyBetsPage")).MyBetsPage,
  CashOutSheet: async () => (await import("./screens/CashOutSheet")).CashOutSheet,
  AutoCashoutScreen: async () => (await import("./screens/AutoCashoutScreen")).AutoCashoutScreen,
  GiftDudPage: async () => (await import("./screens/GiftDudPage")).GiftDudPage,
  BookingTab: async () => (await import("./screens/BookingTab")).BookingTab,
};
