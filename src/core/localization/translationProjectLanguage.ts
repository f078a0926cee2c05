/*
 * Keeps the part of a key before its first underscore, except that two regional keys keep their
 * region and Romanian's code comes from the brand.
 */
import { brandValues } from "@/core/brand/brandValues";
import type { LanguageKey } from "./currentLanguageKey";

/** The language code in the translation service. */
export function translationProjectLanguage(key: LanguageKey): string {
  if (key === "en_CA") return "en-ca";
  if (key === "pt_BR") return "pt-br";
  const [language = ""] = key.split("_", 1);
  return language === "ro" ? brandValues.romanianCodes.short : language;
}
