import { bonusHistoryRoutes } from "@/features/rewards/history/routes";
import ar from "@/features/rewards/history/texts/ar.json";
import de from "@/features/rewards/history/texts/de.json";
import en from "@/features/rewards/history/texts/en.json";
import type { Feature } from "../Feature";

/** The transactions of the player's bonus balance. */
export const bonusHistory: Feature = {
  routes: bonusHistoryRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
