import type { Routes } from "@/core/navigation/PageProps";
import { sportRoutes } from "@/features/sport/routes";

/** Every page that a feature has built. */
export const routes: Routes = { ...sportRoutes };
