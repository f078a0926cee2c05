import { onboardingRoutes } from "@/features/onboarding/routes";
import ar from "@/features/onboarding/texts/ar.json";
import de from "@/features/onboarding/texts/de.json";
import en from "@/features/onboarding/texts/en.json";
import type { Feature } from "./Feature";

/** The tour for newcomers. */
export const onboarding: Feature = {
  routes: onboardingRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
