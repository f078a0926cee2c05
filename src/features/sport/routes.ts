import type { Routes } from "@/core/navigation/PageProps";

export const sportRoutes: Routes = {
  LivePage: async () => (await import("./screens/LivePage")).LivePage,
};
