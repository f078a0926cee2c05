/*
 * Exports a table of routes that has no entries.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const loyaltyRoutes: Routes = {};
