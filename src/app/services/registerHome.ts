/*
 * Registers what the home page is built from, all of it through factories, with the socket and the
 * preferences looked up beforehand.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { BannerGames } from "@/features/home/BannerGames";
import { homeSectionOrder } from "@/features/home/homeSectionOrder";
import { SectionPlaces } from "@/features/home/SectionPlaces";
import { UpcomingEventsController } from "@/features/home/UpcomingEventsController";
import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The page that the site's editors arrange. */
export function registerHome(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const preferences = services.get(Preferences);
  // The section order is worked out whenever a `SectionPlaces` is made, not at registration, so it
  // can reflect settings that arrive later.
  services.registerFactory(
    SectionPlaces,
    () => new SectionPlaces(homeSectionOrder(), preferences, "HOME_SECTION_HEIGHTS"),
  );
  services.registerFactory(BannerGames, () => new BannerGames(socket));
  services.registerFactory(UpcomingEventsController, () => new UpcomingEventsController(socket));
}

/**
 * Empty because nothing registered here has to live as long as the app.
 */
export const homeRows: readonly RootRow[] = [];
