import { currentLanguageKey } from "./currentLanguageKey";
import { localeTable } from "./localeTable";

/** A spelling of language codes. Each service expects one of these. */
export type LangType = "full" | "short" | "long" | "special" | "dudBuilder" | "animations";

/** The current language's code in this spelling; that of English for a language without one. */
export function languageCodeFor(type: LangType): string {
  const key = currentLanguageKey();
  if (type === "full") return key;
  const codes = (Object.hasOwn(localeTable, key) && localeTable[key]) || localeTable.en_US!;
  switch (type) {
    case "dudBuilder":
      return codes.hyphen;
    case "animations":
      return codes.extra ?? codes.short;
    default:
      return codes[type];
  }
}
