import ar from "@/features/verification/papers/texts/ar.json";
import de from "@/features/verification/papers/texts/de.json";
import en from "@/features/verification/papers/texts/en.json";
import type { Feature } from "../Feature";

/** The papers that players send. */
export const papers: Feature = {
  texts: { en, de: () => de, ar: () => ar },
};
