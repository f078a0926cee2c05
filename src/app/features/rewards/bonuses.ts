import { bonusRoutes } from "@/features/rewards/bonuses/routes";
import ar from "@/features/rewards/bonuses/texts/ar.json";
import de from "@/features/rewards/bonuses/texts/de.json";
import en from "@/features/rewards/bonuses/texts/en.json";
import type { Feature } from "../Feature";

/** The player's sport and casino bonuses. */
export const bonuses: Feature = {
  routes: bonusRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
