/*
 * Serves promotions at two levels. One controller for participation is shared and has a row, while
 * the controllers for the list and the details come from factories, so that each screen gets its
 * own.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { ContentAudience } from "@/core/content/ContentAudience";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PromotionDetailsController } from "@/features/rewards/promotions/PromotionDetailsController";
import { PromotionListController } from "@/features/rewards/promotions/PromotionListController";
import { PromotionsController } from "@/features/rewards/promotions/PromotionsController";
import { promotionsRoutes } from "@/features/rewards/promotions/routes";
import ar from "@/features/rewards/promotions/texts/ar.json";
import de from "@/features/rewards/promotions/texts/de.json";
import en from "@/features/rewards/promotions/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Promotions, and the player's participation in them. */
export const promotions: Feature = {
  register(services) {
    services.registerLazy(
      PromotionsController,
      () =>
        new PromotionsController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
    // The audience is looked up for each new list, and the list controller gets no socket or
    // session of its own.
    services.registerFactory(
      PromotionListController,
      () => new PromotionListController(services.get(ContentAudience)),
    );
    // A factory suits the details, because two open promotions must not share one state. Whoever
    // asks for a controller from a factory also has to dispose of it, as no row here does so.
    services.registerFactory(
      PromotionDetailsController,
      () => new PromotionDetailsController(services.get(CmsSettingsService)),
    );
  },
  rows: [row({ type: PromotionsController, when: "lazy" })],
  routes: promotionsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
