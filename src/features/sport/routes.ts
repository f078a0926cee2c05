import type { Routes } from "@/core/navigation/PageProps";

export const sportRoutes: Routes = {
  CompetitionPage: async () => (await import("./screens/CompetitionPage")).CompetitionPage,
  ESportPage: async () => (await import("./screens/ESportPage")).ESportPage,
  GamePage: async () => (await import("./screens/GamePage")).GamePage,
  LivePage: async () => (await import("./screens/LivePage")).LivePage,
  PrematchPage: async () => (await import("./screens/PrematchPage")).PrematchPage,
  SportPage: async () => (await import("./screens/SportPage")).SportPage,
};
