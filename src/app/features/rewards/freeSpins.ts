/*
 * Adds the routes and texts for free spins; it registers no services and has no rows.
 */
import { freeSpinsRoutes } from "@/features/rewards/free_spins/routes";
import ar from "@/features/rewards/free_spins/texts/ar.json";
import de from "@/features/rewards/free_spins/texts/de.json";
import en from "@/features/rewards/free_spins/texts/en.json";
import type { Feature } from "../Feature";

export const freeSpins: Feature = {
  routes: freeSpinsRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
