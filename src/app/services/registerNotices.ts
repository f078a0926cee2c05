/*
 * Registers the controllers for popups, notifications, news and app ratings, with one shared
 * socket and one preferences object. Both must be registered before this runs.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CmsNotificationsController } from "@/features/notices/CmsNotificationsController";
import { PopupController } from "@/features/notices/popups/PopupController";
import { RateAppController } from "@/features/notices/rating/RateAppController";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** What the site tells the player: popups, notices, notes, and a question now and then. */
export function registerNotices(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const preferences = services.get(Preferences);
  // The session controller is looked up when the popups are made, so the player's services may be
  // registered later.
  services.registerLazy(
    PopupController,
    () => new PopupController(socket, services.get(UserSessionController), preferences),
  );
  services.registerLazy(
    CmsNotificationsController,
    () => new CmsNotificationsController(socket, preferences),
  );
  services.registerLazy(WhatsNewController, () => new WhatsNewController(preferences));
  // The store detection is passed as a function, so it doesn't run during registration.
  services.registerLazy(
    RateAppController,
    () => new RateAppController(preferences, detectInstallerStore),
  );
}

/**
 * The two controllers that listen on the socket are eager, popups first. The other two work from
 * the preferences without a socket and can wait until they are asked for.
 */
export const noticesRows: readonly RootRow[] = [
  row({ type: PopupController, when: "eager" }),
  row({ type: CmsNotificationsController, when: "eager" }),
  row({ type: WhatsNewController, when: "lazy" }),
  row({ type: RateAppController, when: "lazy" }),
];
