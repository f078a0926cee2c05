import type { Routes } from "@/core/navigation/PageProps";
import { authRoutes } from "@/features/auth/routes";
import { sportRoutes } from "@/features/sport/routes";
import { shellRoutes } from "@/shell/routes";
import { LoadPage } from "./startup/LoadPage";

/** Every page that a feature has built. */
export const routes: Routes = {
  LoadPage: async () => LoadPage,
  ...shellRoutes,
  ...authRoutes,
  ...sportRoutes,
};
