/*
 * Registers the live lists for sport and eSport, the filter they share and a factory for betslips.
 * The lists come from factories, but the filter is one object made at once.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { BetslipController } from "@/features/betslip/BetslipController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import type { ServiceLocator } from "../ServiceLocator";

export function registerSport(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const preferences = services.get(Preferences);
  // The same instance is registered and captured by both modes' builders. A second one would
  // separate the registered filter from the lists.
  const filter = new SportFilterController();
  services.registerInstance(SportFilterController, filter);
  for (const mode of ["sport", "eSport"] as const) {
    const create = () => new LiveSportsController(mode, socket, preferences, filter);
    services.registerFactory(LiveSportsController, create, mode);
  }
  services.registerFactory(BetslipController, () => new BetslipController());
}
