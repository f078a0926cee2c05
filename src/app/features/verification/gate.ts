/*
 * Registers the controllers that hold the player up until identity is proven. One runs the
 * identity check, a second decides with the session and that controller, and a third needs the
 * session alone. Each has an eager row.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { openIdentityCheck } from "@/core/platform/openIdentityCheck";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ConfirmationGate } from "@/features/verification/gate/ConfirmationGate";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { MandatorySumSubVerificationState } from "@/features/verification/gate/MandatorySumSubVerificationState";
import ar from "@/features/verification/gate/texts/ar.json";
import de from "@/features/verification/gate/texts/de.json";
import en from "@/features/verification/gate/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Identity checks that block the app until the player has passed them. */
export const gate: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // A function, so that the session is looked up when a controller is built. The socket above is
    // needed as soon as register runs.
    const session = () => services.get(UserSessionController);
    services.registerLazy(
      IdentitySdkController,
      () => new IdentitySdkController(socket, session(), openIdentityCheck),
    );
    // Takes the IdentitySdkController from services instead of making one, so it sees the checks
    // of the registered controller, which verification.ts asks about too.
    services.registerLazy(
      MandatorySumSubVerificationState,
      () => new MandatorySumSubVerificationState(session(), services.get(IdentitySdkController)),
    );
    services.registerLazy(ConfirmationGate, () => new ConfirmationGate(session()));
  },
  rows: [
    row({ type: IdentitySdkController, when: "eager" }),
    row({ type: MandatorySumSubVerificationState, when: "eager" }),
    row({ type: ConfirmationGate, when: "eager" }),
  ],
  texts: { en, de: () => de, ar: () => ar },
};
