/** A language and its country, such as "en_US". */
export type LanguageKey = string;

const usual: LanguageKey = "en_US";

let key = usual;

/** The app's current language. This module alone holds it. */
export const currentLanguageKey = (): LanguageKey => key;

/** Only for `LanguageSystem` and tests. Without an argument, it resets to the default language. */
export function setCurrentLanguageKey(next = usual) {
  key = next;
}
