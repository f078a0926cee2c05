import { languageTag } from "../config/languages";
import { currentLanguageKey } from "./currentLanguageKey";

/** For names and capitals in the player's language, which needn't be the phone's: "tr-TR". */
export const currentLocale = (): string => languageTag(currentLanguageKey());
