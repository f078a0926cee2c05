import { levelRoutes } from "@/features/loyalty/levels/routes";
import ar from "@/features/loyalty/levels/texts/ar.json";
import de from "@/features/loyalty/levels/texts/de.json";
import en from "@/features/loyalty/levels/texts/en.json";
import type { Feature } from "../Feature";

/** The levels of the programme in its newer form. */
export const levels: Feature = {
  routes: levelRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
