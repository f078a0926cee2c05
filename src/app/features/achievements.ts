import { achievementsRoutes } from "@/features/achievements/routes";
import ar from "@/features/achievements/texts/ar.json";
import de from "@/features/achievements/texts/de.json";
import en from "@/features/achievements/texts/en.json";
import type { Feature } from "./Feature";

/** What the player has reached. */
export const achievements: Feature = {
  routes: achievementsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
