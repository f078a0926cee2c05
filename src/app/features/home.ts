import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { BannerGames } from "@/features/content/banners/BannerGames";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { homeSectionOrder } from "@/features/home/homeSectionOrder";
import { homeRoutes } from "@/features/home/routes";
import ar from "@/features/home/texts/ar.json";
import de from "@/features/home/texts/de.json";
import en from "@/features/home/texts/en.json";
import { UpcomingEventsController } from "@/features/sport/featured/UpcomingEventsController";
import type { Feature } from "./Feature";

/** The home page, and the page for games besides sport and casino. */
export const home: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    services.registerFactory(
      SectionPlaces,
      () =>
        new SectionPlaces(homeSectionOrder(), { preferences, storageKey: "HOME_SECTION_HEIGHTS" }),
    );
    services.registerFactory(BannerGames, () => new BannerGames(socket));
    services.registerFactory(UpcomingEventsController, () => new UpcomingEventsController(socket));
  },
  routes: homeRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
