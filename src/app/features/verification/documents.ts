import ar from "@/features/verification/documents/texts/ar.json";
import de from "@/features/verification/documents/texts/de.json";
import en from "@/features/verification/documents/texts/en.json";
import type { Feature } from "../Feature";

/** Texts about the identity documents that players send. */
export const documents: Feature = {
  texts: { en, de: () => de, ar: () => ar },
};
