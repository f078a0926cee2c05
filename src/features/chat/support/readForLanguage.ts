import type { JsonMap } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** What a site has set for the player's language, else for all others. */
export function readForLanguage(entries: JsonMap): string {
  const found = Object.hasOwn(entries, languageCodeFor("short"))
    ? entries[languageCodeFor("short")]
    : entries.default;
  return typeof found === "string" || typeof found === "number" ? String(found) : "";
}
