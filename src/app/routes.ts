import type { Routes } from "@/core/navigation/PageProps";

/** Every page that a feature has built. */
export const routes: Routes = {};
