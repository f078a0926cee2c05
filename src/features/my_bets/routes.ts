import type { Routes } from "@/core/navigation/PageProps";

export const myBetsRoutes: Routes = {
  MyBetsPage: async () => (await import("./screens/MyBetsPage")).MyBetsPage,
  BookingTab: async () => (await import("./screens/BookingTab")).BookingTab,
};
