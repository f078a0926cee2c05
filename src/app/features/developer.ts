import { developerRoutes } from "@/features/developer/routes";
import ar from "@/features/developer/texts/ar.json";
import de from "@/features/developer/texts/de.json";
import en from "@/features/developer/texts/en.json";
import type { Feature } from "./Feature";

/** What testers look at. */
export const developer: Feature = {
  routes: developerRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
