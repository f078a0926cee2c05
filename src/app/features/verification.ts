/*
 * Combines the features around identity checks into one list and defines the first of them itself.
 * That one registers the controller for documents, which is given the session and two questions
 * that it can ask later: whether personal data is incomplete, and whether an identity check is
 * running.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { isPersonalInfoIncomplete } from "@/features/account/personal_data/isPersonalInfoIncomplete";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { verificationRoutes } from "@/features/verification/routes";
import { VerificationController } from "@/features/verification/VerificationController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";
import { documents } from "./verification/documents";
import { gate } from "./verification/gate";
import { location } from "./verification/location";
import { providers } from "./verification/providers";

const proofs: Feature = {
  register(services) {
    // The IdentitySdkController is looked up only when the question is asked, not when this
    // controller is built. So each answer is current, and the gate feature, which registers it,
    // may come later in the list.
    services.registerLazy(VerificationController, () => {
      const session = services.get(UserSessionController);
      return new VerificationController(
        services.get(CorvexSocket),
        session,
        () => isPersonalInfoIncomplete(session),
        () => services.get(IdentitySdkController).isRunning,
      );
    });
  },
  // Eager: when the app starts, it deletes copies of documents that are left over from photographing or
  // sharing them.
  rows: [row({ type: VerificationController, when: "eager" })],
  routes: verificationRoutes,
};

/** Identity checks, documents, and the player's location. */
export const verification: readonly Feature[] = [proofs, documents, providers, location, gate];
