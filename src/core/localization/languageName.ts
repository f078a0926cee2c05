import type { LanguageKey } from "./currentLanguageKey";
import { translate } from "./translate";

/** A language as those who speak it call it. */
export const languageName = (key: LanguageKey): string =>
  translate(`SETTINGS.LANGUAGE.${key.toUpperCase()}`);
