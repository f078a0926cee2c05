import { bonusRequestsRoutes } from "@/features/rewards/requests/routes";
import ar from "@/features/rewards/requests/texts/ar.json";
import de from "@/features/rewards/requests/texts/de.json";
import en from "@/features/rewards/requests/texts/en.json";
import type { Feature } from "../Feature";

/** Bonuses that players ask for. */
export const bonusRequests: Feature = {
  routes: bonusRequestsRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
