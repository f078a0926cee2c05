/*
 * Wires the player's messages into the app, with a controller that is built from the backend
 * socket and the user session and listed as a lazy row.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { MessagesController } from "@/features/account/messages/MessagesController";
import ar from "@/features/account/messages/texts/ar.json";
import de from "@/features/account/messages/texts/de.json";
import en from "@/features/account/messages/texts/en.json";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The operator's messages to the player. */
export const messages: Feature = {
  register(services) {
    // The type given here must be the one in the row, since that's how the two belong together.
    services.registerLazy(
      MessagesController,
      () => new MessagesController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
  },
  rows: [row({ type: MessagesController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
