/*
 * Registers the service that checks where the player is, from the CMS settings and the session,
 * and has it start eagerly. Modules that import the feature under this name hide the browser's
 * global location.
 */
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { GeoLocationService } from "@/features/verification/location/GeoLocationService";
import ar from "@/features/verification/location/texts/ar.json";
import de from "@/features/verification/location/texts/de.json";
import en from "@/features/verification/location/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Verifies the player's location, where the law requires it. */
export const location: Feature = {
  register(services) {
    // Both dependencies are looked up in the callback, so register needs neither of them yet.
    services.registerLazy(
      GeoLocationService,
      () =>
        new GeoLocationService(
          services.get(CmsSettingsService),
          services.get(UserSessionController),
        ),
    );
  },
  // Eager: each login is checked.
  rows: [row({ type: GeoLocationService, when: "eager" })],
  texts: { en, de: () => de, ar: () => ar },
};
