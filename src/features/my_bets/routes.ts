import type { Routes } from "@/core/navigation/PageProps";

export const myBetsRoutes: Routes = {
  BookingTab: async () => (await import("./screens/BookingTab")).BookingTab,
};
