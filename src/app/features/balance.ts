import ar from "@/features/balance/texts/ar.json";
import de from "@/features/balance/texts/de.json";
import en from "@/features/balance/texts/en.json";
import type { Feature } from "./Feature";

/** The player's money in the app bar. */
export const balance: Feature = {
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
