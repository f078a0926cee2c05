import { currentLanguageKey } from "./currentLanguageKey";
import { localeTable } from "./localeTable";

/** Which service the code is for: each has its own spelling. */
export type LangType = "full" | "short" | "long" | "special" | "dudBuilder" | "animations";

/** The current language's code for this service; English for a language without one. */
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
