import type { LanguageKey } from "./currentLanguageKey";

const rightToLeft: readonly LanguageKey[] = ["ar_AE", "fa_IR", "he_IL"];

/** Whether this language is read from right to left. */
export const isRightToLeftLocale = (key: LanguageKey): boolean => rightToLeft.includes(key);
