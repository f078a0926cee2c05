/*
 * Registers the controller for bonuses, which needs help from the casino and verification
 * features. It receives that help as two functions, so it depends on neither of their classes.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { BonusesController } from "@/features/rewards/BonusesController";
import ar from "@/features/rewards/texts/ar.json";
import de from "@/features/rewards/texts/de.json";
import en from "@/features/rewards/texts/en.json";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Bonuses and what else a player earns. */
export const rewards: Feature = {
  register(services) {
    services.registerLazy(
      BonusesController,
      () =>
        new BonusesController(services.get(CorvexSocket), services.get(UserSessionController), {
          // Looks up the catalog on each call, so building the bonuses controller does not build
          // the catalog. The signal is passed on, which lets the caller cancel the request.
          fetchGame: (id, signal) => services.get(CasinoCatalog).fetchGame(id, signal),
          // Looked up just as late: the identity controller is first needed when a bonus asks for
          // verification.
          verifyIdentity: () => services.get(IdentitySdkController).ensureAccessTokenOrAlert(),
        }),
    );
  },
  rows: [row({ type: BonusesController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
