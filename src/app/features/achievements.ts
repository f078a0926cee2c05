/*
 * Wires achievements into the app, with a controller that gets a live feed, the user session and
 * the function that shows a notification.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { AchievementsController } from "@/features/achievements/AchievementsController";
import { showAchievementNotification } from "@/features/achievements/components/showAchievementNotification";
import { achievementsRoutes } from "@/features/achievements/routes";
import ar from "@/features/achievements/texts/ar.json";
import de from "@/features/achievements/texts/de.json";
import en from "@/features/achievements/texts/en.json";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

export const achievements: Feature = {
  register(services) {
    // The name "apiFeed" must match a key of the feeds in the backend feature, which registers one
    // AuxiliarySocket under each key. The notification is passed in as a function, so the
    // controller gets its user interface from here.
    services.registerLazy(
      AchievementsController,
      () =>
        new AchievementsController(
          services.get(AuxiliarySocket, "apiFeed"),
          services.get(UserSessionController),
          showAchievementNotification,
        ),
    );
  },
  rows: [row({ type: AchievementsController, when: "eager" })],
  routes: achievementsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
