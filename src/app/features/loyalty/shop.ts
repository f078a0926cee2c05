import { shopRoutes } from "@/features/loyalty/shop/routes";
import ar from "@/features/loyalty/shop/texts/ar.json";
import de from "@/features/loyalty/shop/texts/de.json";
import en from "@/features/loyalty/shop/texts/en.json";
import type { Feature } from "../Feature";

/** The shop in which players exchange loyalty points. */
export const shop: Feature = {
  routes: shopRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
