/*
 * Maps the names of both code pages to functions that import them when called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const codesRoutes: Routes = {
  PromoCodePage: async () => (await import("./screens/PromoCodePage")).PromoCodePage,
  ScratchCardPage: async () => (await import("./screens/ScratchCardPage")).ScratchCardPage,
};
