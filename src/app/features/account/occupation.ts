/*
 * Wires the controller for the player's occupation into the app, giving it the backend socket and
 * the user session when the locator creates it.
 */
import { row } from "@/app/RootControllers";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NatureOfWorkController } from "@/features/account/occupation/NatureOfWorkController";
import ar from "@/features/account/occupation/texts/ar.json";
import de from "@/features/account/occupation/texts/de.json";
import en from "@/features/account/occupation/texts/en.json";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { Feature } from "../Feature";

/** The player's occupation and income. */
export const work: Feature = {
  register(services) {
    // Nothing is looked up while registering; the socket and the session are fetched when this
    // function runs.
    services.registerLazy(
      NatureOfWorkController,
      () =>
        new NatureOfWorkController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
  },
  rows: [row({ type: NatureOfWorkController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
