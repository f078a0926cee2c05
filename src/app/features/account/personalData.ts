/*
 * Wires the editing of personal data into the app: the controller gets the socket, the user
 * session, the service that confirms actions, and a way to read the socket's session.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ProfileEditController } from "@/features/account/personal_data/ProfileEditController";
import ar from "@/features/account/personal_data/texts/ar.json";
import de from "@/features/account/personal_data/texts/de.json";
import en from "@/features/account/personal_data/texts/en.json";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Editing the player's personal data. */
export const personalData: Feature = {
  register(services) {
    // Looked up at once, so the backend feature has to register its socket first, as its place at
    // the top of the feature list ensures.
    const socket = services.get(CorvexSocket);
    // The last argument is a function, so the controller reads the session that the socket has at
    // that moment, not the one it had on creation.
    services.registerLazy(
      ProfileEditController,
      () =>
        new ProfileEditController(
          socket,
          services.get(UserSessionController),
          services.get(ActionConfirmationService),
          () => socket.session,
        ),
    );
  },
  rows: [row({ type: ProfileEditController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
