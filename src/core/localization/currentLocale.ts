import { languageTag } from "../config/languages";
import { currentLanguageKey } from "./currentLanguageKey";

/**
 * The current language as a BCP 47 tag, "tr-TR", for `Intl` and upper case. The phone's own may be
 * another.
 */
export const currentLocale = (): string => languageTag(currentLanguageKey());
