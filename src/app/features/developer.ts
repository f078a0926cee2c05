/*
 * Registers the controller of the network debugging tool and adds the testers' routes and texts.
 * The rows also include the language system, which this feature uses without registering it.
 */
import { NetworkLog } from "@/core/backend/NetworkLog";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NetworkDebugController } from "@/features/developer/NetworkDebugController";
import { developerRoutes } from "@/features/developer/routes";
import ar from "@/features/developer/texts/ar.json";
import de from "@/features/developer/texts/de.json";
import en from "@/features/developer/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Tools for testers. */
export const developer: Feature = {
  register(services) {
    // The controller reads from the network log and the session, both registered elsewhere. They
    // have to be registered before the controller is created, which its eager row may cause early.
    services.registerLazy(
      NetworkDebugController,
      () =>
        new NetworkDebugController(services.get(NetworkLog), services.get(UserSessionController)),
    );
  },
  rows: [
    row({ type: NetworkDebugController, when: "eager" }),
    row({ type: LanguageSystem, when: "lazy" }),
  ],
  routes: developerRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
