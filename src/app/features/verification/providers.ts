/*
 * Registers the controller for the restrictions that apply to a player, built from the backend
 * socket and the session. Its row is eager, so it does not wait for a page to ask for it.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ClientRestrictionsController } from "@/features/verification/providers/ClientRestrictionsController";
import ar from "@/features/verification/providers/texts/ar.json";
import de from "@/features/verification/providers/texts/de.json";
import en from "@/features/verification/providers/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/**
 * Third-party identity checks, and the limits on deposits and withdrawals until the player has passed
 * one.
 */
export const providers: Feature = {
  register(services) {
    // Socket and session are looked up in the callback, so registering this feature requires
    // neither to exist.
    services.registerLazy(
      ClientRestrictionsController,
      () =>
        new ClientRestrictionsController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
        ),
    );
  },
  rows: [row({ type: ClientRestrictionsController, when: "eager" })],
  texts: { en, de: () => de, ar: () => ar },
};
