/** A language and its country, such as "en_US". */
export type LanguageKey = string;

const usual: LanguageKey = "en_US";

let key = usual;

/** The language in which the app speaks: the one place that knows it. */
export const currentLanguageKey = (): LanguageKey => key;

/** `LanguageSystem` alone calls this, and tests; without an argument, for the usual language. */
export function setCurrentLanguageKey(next = usual) {
  key = next;
}
