import { currentLanguageKey } from "./currentLanguageKey";
import { localeTable } from "./localeTable";

/** Who asks: each partner spells languages its own way. */
export type LangType = "full" | "short" | "long" | "special" | "dudBuilder" | "animations";

/** The current language as this partner spells it; one that nobody spells counts as English. */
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
