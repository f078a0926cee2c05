import { appUpdateRoutes } from "@/features/app_update/routes";
import ar from "@/features/app_update/texts/ar.json";
import de from "@/features/app_update/texts/de.json";
import en from "@/features/app_update/texts/en.json";
import type { Feature } from "./Feature";

/** From old versions to the new one. */
export const appUpdate: Feature = {
  routes: appUpdateRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
