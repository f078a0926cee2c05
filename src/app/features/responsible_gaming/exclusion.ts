/*
 * Sets up the controller for self-exclusion and a service that builds on it to prove who is
 * asking. All lookups happen inside the builders, so register needs none of these services to
 * exist when it runs. The controller's row is eager and the service's is lazy, so the service
 * normally finds the controller already built.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { SmsController } from "@/features/auth/codes/SmsController";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ExclusionProofService } from "@/features/responsible_gaming/exclusion/ExclusionProofService";
import { SelfExclusionController } from "@/features/responsible_gaming/exclusion/SelfExclusionController";
import ar from "@/features/responsible_gaming/exclusion/texts/ar.json";
import de from "@/features/responsible_gaming/exclusion/texts/de.json";
import en from "@/features/responsible_gaming/exclusion/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Breaks, blocks, exclusions and closed accounts. */
export const exclusion: Feature = {
  register(services) {
    services.registerLazy(
      SelfExclusionController,
      () =>
        new SelfExclusionController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
        ),
    );
    // The service gets the self-exclusion controller from the container instead of making one, so
    // both rows refer to the same registration. The SMS and confirmation services come from the
    // auth feature and are looked up only when the proof service is built, which keeps them out of
    // the eager start of the controller.
    services.registerLazy(
      ExclusionProofService,
      () =>
        new ExclusionProofService(
          services.get(SelfExclusionController),
          services.get(UserSessionController),
          {
            sms: services.get(SmsController),
            confirmations: services.get(ActionConfirmationService),
          },
        ),
    );
  },
  rows: [
    // Eager: after the login, it reports the outcome of an exclusion that was requested earlier, but
    // never confirmed.
    row({ type: SelfExclusionController, when: "eager" }),
    row({ type: ExclusionProofService, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
