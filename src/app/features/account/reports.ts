/*
 * Wires the two report controllers into the app, both on the same backend socket.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { SessionInfoController } from "@/features/account/reports/SessionInfoController";
import { SportActivityController } from "@/features/account/reports/SportActivityController";
import ar from "@/features/account/reports/texts/ar.json";
import de from "@/features/account/reports/texts/de.json";
import en from "@/features/account/reports/texts/en.json";
import type { Feature } from "../Feature";

/** Reports on sport stakes and winnings, and on the current session. */
export const reports: Feature = {
  register(services) {
    // Fetched while registering, so the socket must already be in the locator.
    const socket = services.get(CorvexSocket);
    // Neither report controller has a row, so they aren't among the controllers that live as long
    // as the app.
    services.registerFactory(SportActivityController, () => new SportActivityController(socket));
    services.registerFactory(SessionInfoController, () => new SessionInfoController(socket));
  },
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
