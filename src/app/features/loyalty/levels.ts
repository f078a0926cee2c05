import { levelRoutes } from "@/features/loyalty/levels/routes";
import ar from "@/features/loyalty/levels/texts/ar.json";
import de from "@/features/loyalty/levels/texts/de.json";
import en from "@/features/loyalty/levels/texts/en.json";
import type { Feature } from "../Feature";

/** The page of the newer loyalty programme, with its levels. */
export const levels: Feature = {
  routes: levelRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
