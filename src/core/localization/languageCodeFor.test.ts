/*
 * Checks how languageCodeFor spells a language under a given brand, and which code its texts have.
 * Brand and language are module state, so each row sets both before it asks.
 */
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setCurrentLanguageKey } from "./currentLanguageKey";
import { type LangType, languageCodeFor } from "./languageCodeFor";
import { translationProjectLanguage } from "./translationProjectLanguage";

/**
 * The codes in each row follow this order: ro_RO is "full", ro is "short", and so on.
 */
const types: readonly LangType[] = ["full", "short", "long", "special", "dudBuilder", "animations"];

// xx_XX isn't in the table: it gets the English codes, but "full" and the code of its texts remain
// its own.
test.each([
  ["rivolo", "ro_RO", "ro_RO ro ron ron ro-RO ro", "ro"],
  ["rivolo_ro", "ro_RO", "ro_RO rv rov ron ro-RO ro", "rv"],
  ["rivolo", "pt_BR", "pt_BR pt-br pt-br pt-br pt-BR pt-br", "pt-br"],
  ["rivolo", "pt_PT", "pt_PT pt por por pt-PT pt", "pt"],
  ["rivolo", "en_CA", "en_CA en eng eng en-CA en", "en-ca"],
  ["rivolo", "xx_XX", "xx_XX en eng eng en-US en", "xx"],
])("%s spells %s as %s, its texts lie under %s", (brand, key, codes, document) => {
  setCurrentFlavor(brand);
  setCurrentLanguageKey(key);
  expect(types.map(languageCodeFor).join(" ")).toBe(codes);
  expect(translationProjectLanguage(key)).toBe(document);
});
