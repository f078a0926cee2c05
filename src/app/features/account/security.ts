/*
 * Wires the changing of the password into the app, with a controller that combines the backend
 * socket, the user session, SMS codes and the confirmation of actions.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ChangePasswordController } from "@/features/account/security/ChangePasswordController";
import ar from "@/features/account/security/texts/ar.json";
import de from "@/features/account/security/texts/de.json";
import en from "@/features/account/security/texts/en.json";
import { SmsController } from "@/features/auth/codes/SmsController";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The player's password, passcode and biometrics. */
export const security: Feature = {
  register(services) {
    // All four dependencies are looked up when the controller is created, so this feature can
    // register before the ones that provide them. The constructor takes them by position, so their
    // order matters.
    services.registerLazy(
      ChangePasswordController,
      () =>
        new ChangePasswordController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
          services.get(SmsController),
          services.get(ActionConfirmationService),
        ),
    );
  },
  rows: [row({ type: ChangePasswordController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
