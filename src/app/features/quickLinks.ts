import ar from "@/features/quick_links/texts/ar.json";
import de from "@/features/quick_links/texts/de.json";
import en from "@/features/quick_links/texts/en.json";
import type { Feature } from "./Feature";

/** The editors' buttons that lead to games, pages and third-party products. */
export const quickLinks: Feature = {
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
