import { bonusRoutes } from "@/features/rewards/bonuses/routes";
import ar from "@/features/rewards/bonuses/texts/ar.json";
import de from "@/features/rewards/bonuses/texts/de.json";
import en from "@/features/rewards/bonuses/texts/en.json";
import type { Feature } from "../Feature";

/** What the player has been given for sport and casino. */
export const bonuses: Feature = {
  routes: bonusRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
