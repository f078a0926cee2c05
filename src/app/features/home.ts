/*
 * Registers the places of the home page's sections, and adds the home routes and texts.
 */
import { Preferences } from "@/core/platform/Preferences";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { homeSectionOrder } from "@/features/home/homeSectionOrder";
import { homeRoutes } from "@/features/home/routes";
import ar from "@/features/home/texts/ar.json";
import de from "@/features/home/texts/de.json";
import en from "@/features/home/texts/en.json";
import type { Feature } from "./Feature";

/** The home page, and the page for games besides sport and casino. */
export const home: Feature = {
  register(services) {
    const preferences = services.get(Preferences);
    // The preferences are looked up once for the feature, but homeSectionOrder is called anew
    // whenever this function runs, so the order is the one valid at that moment.
    services.registerFactory(
      SectionPlaces,
      () =>
        new SectionPlaces(homeSectionOrder(), { preferences, storageKey: "HOME_SECTION_HEIGHTS" }),
    );
  },
  routes: homeRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
