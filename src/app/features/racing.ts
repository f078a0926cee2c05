/*
 * Registers two controllers for each type of race, one for upcoming races and one for a day's
 * races, with matching rows. The types come from the keys of racingTypes, so a new key there
 * brings its registrations and rows along.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { buildSettings } from "@/core/config/buildSettings";
import { RacingDayController } from "@/features/racing/RacingDayController";
import { type RacingTypeEnum, racingTypes } from "@/features/racing/racingTypes";
import { racingRoutes } from "@/features/racing/routes";
import ar from "@/features/racing/texts/ar.json";
import de from "@/features/racing/texts/de.json";
import en from "@/features/racing/texts/en.json";
import { UpcomingRacesController } from "@/features/racing/UpcomingRacesController";
import { fetchRaceInfoFrom } from "@/features/sport/event/fetchRaceInfo";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/**
 * Object.keys returns plain strings, hence the cast. The compiler doesn't check it, so the keys of
 * racingTypes have to stay equal to the values of RacingTypeEnum.
 */
const types = Object.keys(racingTypes) as RacingTypeEnum[];

/** Races, runners and forecasts. */
export const racing: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // Made once with the feed's address from the build settings and shared by the controllers of
    // all types.
    const fetchRaceInfo = fetchRaceInfoFrom(buildSettings.racingFeedUrl);
    for (const type of types) {
      const createUpcoming = () => new UpcomingRacesController(type, socket, fetchRaceInfo);
      services.registerLazy(UpcomingRacesController, createUpcoming, type);
      // The type serves as a constructor argument and as the name of the registration. With two
      // types, the loop makes four registrations and rows has four entries.
      services.registerLazy(RacingDayController, () => new RacingDayController(type, socket), type);
    }
  },
  rows: types.flatMap((name) => [
    row({ type: UpcomingRacesController, name, when: "lazy" }),
    row({ type: RacingDayController, name, when: "lazy" }),
  ]),
  routes: racingRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
