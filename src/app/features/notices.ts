/*
 * Registers the controllers of popups, notifications, advertising consent, news and app rating,
 * with a row for each. The socket and the preferences are looked up once, as register starts, and
 * shared by the controllers that need them. The session is looked up later, inside the creating
 * functions. Those that show popups and notifications have eager rows, the others lazy ones.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CmsNotificationsController } from "@/features/notices/CmsNotificationsController";
import { UserNotificationsController } from "@/features/notices/cashback/UserNotificationsController";
import { AlertSettingsController } from "@/features/notices/consent/AlertSettingsController";
import { PopupController } from "@/features/notices/popups/PopupController";
import { RateAppController } from "@/features/notices/rating/RateAppController";
import { noticesRoutes } from "@/features/notices/routes";
import ar from "@/features/notices/texts/ar.json";
import de from "@/features/notices/texts/de.json";
import en from "@/features/notices/texts/en.json";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Popups, notifications, "What's new", consent to advertising, and the request to rate the app. */
export const notices: Feature = {
  register(services) {
    // Looked up at once, so the socket, like the preferences below, must be registered before this
    // feature.
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    // Takes the socket for the backend, the session for the player and the preferences for what is
    // kept on the device.
    services.registerLazy(
      PopupController,
      () => new PopupController(socket, services.get(UserSessionController), preferences),
    );
    services.registerLazy(
      UserNotificationsController,
      () => new UserNotificationsController(socket, services.get(UserSessionController)),
    );
    services.registerLazy(
      AlertSettingsController,
      () => new AlertSettingsController(socket, services.get(UserSessionController)),
    );
    // Gets no socket, unlike UserNotificationsController above: it works from the session and the
    // preferences.
    services.registerLazy(
      CmsNotificationsController,
      () => new CmsNotificationsController(services.get(UserSessionController), preferences),
    );
    // Needs neither the session nor the socket, so it can be created without a player's session
    // being set up.
    services.registerLazy(WhatsNewController, () => new WhatsNewController(preferences));
    // The detecting function is passed on without being called, so the controller decides when to
    // find out which store installed the app.
    services.registerLazy(
      RateAppController,
      () => new RateAppController(preferences, detectInstallerStore),
    );
  },
  rows: [
    row({ type: PopupController, when: "eager" }),
    row({ type: CmsNotificationsController, when: "eager" }),
    row({ type: UserNotificationsController, when: "eager" }),
    row({ type: AlertSettingsController, when: "lazy" }),
    row({ type: WhatsNewController, when: "lazy" }),
    row({ type: RateAppController, when: "lazy" }),
  ],
  routes: noticesRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
