import { codesRoutes } from "@/features/rewards/codes/routes";
import ar from "@/features/rewards/codes/texts/ar.json";
import de from "@/features/rewards/codes/texts/de.json";
import en from "@/features/rewards/codes/texts/en.json";
import type { Feature } from "../Feature";

/** Codes that players enter for a bonus. */
export const codes: Feature = {
  routes: codesRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
