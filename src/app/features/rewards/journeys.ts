/*
 * Connects the controller for bonus journeys with its routes and texts.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BonusJourneyController } from "@/features/rewards/journeys/BonusJourneyController";
import { journeysRoutes } from "@/features/rewards/journeys/routes";
import ar from "@/features/rewards/journeys/texts/ar.json";
import de from "@/features/rewards/journeys/texts/de.json";
import en from "@/features/rewards/journeys/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Paths of small tasks that end with a bonus. */
export const journeys: Feature = {
  // Nothing is looked up while register runs, so its place among the features does not matter. The
  // builder fetches the socket and the session when the lazy row, or a screen, first asks for the
  // controller.
  register(services) {
    services.registerLazy(
      BonusJourneyController,
      () =>
        new BonusJourneyController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
  },
  rows: [row({ type: BonusJourneyController, when: "lazy" })],
  routes: journeysRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
