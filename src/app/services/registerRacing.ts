/*
 * Registers two controllers for each type of race, using the type as their name, and derives the
 * matching rows from the same list.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { buildSettings } from "@/core/config/buildSettings";
import { RacingDayController } from "@/features/racing/RacingDayController";
import { type RacingTypeEnum, racingTypes } from "@/features/racing/racingTypes";
import { UpcomingRacesController } from "@/features/racing/UpcomingRacesController";
import { fetchRaceInfoFrom } from "@/features/sport/event/fetchRaceInfo";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/**
 * `Object.keys` is typed as plain strings, hence the cast. A type added to `racingTypes` gets its
 * controllers and rows without a change here.
 */
const types = Object.keys(racingTypes) as RacingTypeEnum[];

/** Races, runners and forecasts. */
export function registerRacing(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  // Made once and shared by the upcoming races of all types.
  const fetchRaceInfo = fetchRaceInfoFrom(buildSettings.racingFeedUrl);
  for (const type of types) {
    const createUpcoming = () => new UpcomingRacesController(type, socket, fetchRaceInfo);
    services.registerLazy(UpcomingRacesController, createUpcoming, type);
    services.registerLazy(RacingDayController, () => new RacingDayController(type, socket), type);
  }
}

/**
 * Gives two rows for each type, side by side, so three types would make six rows.
 */
export const racingRows: readonly RootRow[] = types.flatMap((name) => [
  row({ type: UpcomingRacesController, name, when: "lazy" }),
  row({ type: RacingDayController, name, when: "lazy" }),
]);
