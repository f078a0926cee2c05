import { LoyaltyBenefitsController } from "@/features/loyalty/LoyaltyBenefitsController";
import { loyaltyRoutes } from "@/features/loyalty/routes";
import ar from "@/features/loyalty/texts/ar.json";
import de from "@/features/loyalty/texts/de.json";
import en from "@/features/loyalty/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Points, levels and what they buy. */
export const loyalty: Feature = {
  register(services) {
    services.registerLazy(LoyaltyBenefitsController, () => new LoyaltyBenefitsController());
  },
  rows: [row({ type: LoyaltyBenefitsController, when: "lazy" })],
  routes: loyaltyRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
