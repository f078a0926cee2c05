import { statusRoutes } from "@/features/loyalty/status/routes";
import ar from "@/features/loyalty/status/texts/ar.json";
import de from "@/features/loyalty/status/texts/de.json";
import en from "@/features/loyalty/status/texts/en.json";
import type { Feature } from "../Feature";

/** The player's loyalty points and level, and their orders in the loyalty shop. */
export const status: Feature = {
  routes: statusRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
