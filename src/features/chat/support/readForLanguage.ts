import type { JsonObject } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** The site's value for the player's language, or else its default. */
export function readForLanguage(entries: JsonObject): string {
  const read = (language: string) => {
    const found = Object.hasOwn(entries, language) ? entries[language] : undefined;
    return typeof found === "string" || typeof found === "number" ? `${found}`.trim() : "";
  };
  return read(languageCodeFor("short")) || read("default");
}
