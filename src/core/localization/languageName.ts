import type { LanguageKey } from "./currentLanguageKey";
import { translate } from "./translate";

/** A language's name in that language, such as "Deutsch". */
export const languageName = (key: LanguageKey): string =>
  translate(`SETTINGS.LANGUAGE.${key.toUpperCase()}`);
