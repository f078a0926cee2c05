import { languageTag } from "../config/languages";
import { currentLanguageKey } from "./currentLanguageKey";

/**
 * The app's language as a BCP 47 tag, such as "tr-TR", for `Intl` and `toLocaleUpperCase`. The phone may
 * have another language.
 */
export const currentLocale = (): string => languageTag(currentLanguageKey());
