/*
 * Combines four features into the list that the app takes as the loyalty programme. The one
 * defined here registers the two controllers, and the imported three bring routes and texts. The
 * controllers reach bonuses and the betslip through callbacks, which look those up when they are
 * called.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ContentAudience } from "@/core/content/ContentAudience";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { LoyaltyBenefitsController } from "@/features/loyalty/LoyaltyBenefitsController";
import { LoyaltyController } from "@/features/loyalty/LoyaltyController";
import { announceLevel } from "@/features/loyalty/levels/components/announceLevel";
import ar from "@/features/loyalty/texts/ar.json";
import de from "@/features/loyalty/texts/de.json";
import en from "@/features/loyalty/texts/en.json";
import { BonusesController } from "@/features/rewards/BonusesController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";
import { levels } from "./loyalty/levels";
import { shop } from "./loyalty/shop";
import { status } from "./loyalty/status";

/**
 * Has no routes, since the pages belong to the other three features. It is exported just as part
 * of the list at the end.
 */
const programme: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const session = () => services.get(UserSessionController);
    const audience = () => services.get(ContentAudience);
    services.registerLazy(LoyaltyController, () => {
      // Reloads unclaimed free spins for LoyaltyController. With the status "init" it does
      // nothing, and with another status, such as one after an earlier load, it calls load again.
      const loadNewFreeSpins = () => {
        const { unclaimed } = services.get(BonusesController).freeSpins;
        // Free spins that were never loaded are loaded by the first page that needs them.
        if (unclaimed.status !== "init") unclaimed.load();
      };
      return new LoyaltyController(socket, session(), audience(), loadNewFreeSpins);
    });
    services.registerLazy(LoyaltyBenefitsController, () => {
      // The betslip's controller is looked up at each announcement, so creating
      // LoyaltyBenefitsController doesn't require it.
      const announce = (levelId: number) => announceLevel(levelId, services.get(BetslipController));
      return new LoyaltyBenefitsController(socket, session(), audience(), announce);
    });
  },
  rows: [
    row({ type: LoyaltyController, when: "lazy" }),
    row({ type: LoyaltyBenefitsController, when: "eager" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};

/** Points, levels and what they buy. */
export const loyalty: readonly Feature[] = [programme, status, shop, levels];
