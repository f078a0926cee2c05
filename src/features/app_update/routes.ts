import type { Routes } from "@/core/navigation/PageProps";

export const appUpdateRoutes: Routes = {};
