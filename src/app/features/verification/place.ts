/*
 * Registers a location service that works from the CMS settings and the player's session, with an
 * eager row and texts in three languages.
 */
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { GeoLocationService } from "@/features/verification/place/GeoLocationService";
import ar from "@/features/verification/place/texts/ar.json";
import de from "@/features/verification/place/texts/de.json";
import en from "@/features/verification/place/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Where the player is. */
export const place: Feature = {
  register(services) {
    // Settings and session are fetched only when the service is built, so their features may be
    // registered after this one.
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
