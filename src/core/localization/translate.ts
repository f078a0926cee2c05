import { currentLanguageKey } from "./currentLanguageKey";
import { isRightToLeftLocale } from "./isRightToLeftLocale";
import { reportMissingTranslationKey } from "./missingTranslationKeys";
import { stripHtmlAndCollapseSpaces } from "./stripHtmlAndCollapseSpaces";

/** Texts by key: a key with dots is a path through nested objects. */
export interface Texts {
  readonly [segment: string]: string | Texts;
}

type Arguments = Readonly<Record<string, string>>;

// Screens ask for hundreds of texts at every draw: each is found by its whole key and cleaned once.
const texts = new Map<string, string>();
const cleanTexts = new Map<string, string>();
let isEnabled = true;

/** Which texts are in force. Where two documents hold the same key, the later one wins. */
export function setTexts(...documents: readonly Texts[]) {
  texts.clear();
  cleanTexts.clear();
  for (const document of documents) addTexts(document, "");
}

function addTexts(document: Texts, path: string) {
  for (const [segment, value] of Object.entries(document)) {
    if (typeof value === "string") texts.set(path + segment, value);
    else addTexts(value, `${path}${segment}.`);
  }
}

/**
 * The text of a key in the player's language, each "{name}" replaced by the argument of that name.
 * A key without a text yields the key itself. Tags are taken out, unless `strip` is false.
 */
export function translate(key: string, args?: Arguments, strip = true): string {
  if (!isEnabled || !key) return key;
  const text = (strip ? cleanTexts.get(key) : texts.get(key)) ?? findText(key, strip);
  return args ? stripHtmlAndCollapseSpaces(fillIn(text, args), strip) : text;
}

/** A text that the backend wrote: translated where we know it, else as it is, without tags. */
export function cleanText(text: string): string {
  return isEnabled ? stripHtmlAndCollapseSpaces(texts.get(text) ?? text) : text;
}

/** Whether keys are translated. Developers may look at the keys themselves. */
export const translationsEnabled = (): boolean => isEnabled;

export function setTranslationsEnabled(next = true) {
  isEnabled = next;
}

function findText(key: string, strip: boolean): string {
  const text = texts.get(key) ?? key;
  if (text === key) reportMissingTranslationKey(key);
  if (!strip) return text;
  const clean = stripHtmlAndCollapseSpaces(text);
  cleanTexts.set(key, clean);
  return clean;
}

function fillIn(text: string, args: Arguments): string {
  const isMirrored = isRightToLeftLocale(currentLanguageKey());
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = Object.hasOwn(args, name) ? args[name] : undefined;
    if (value === undefined) return placeholder;
    // Amounts and names keep their own direction within a text that runs from right to left.
    return isMirrored ? `\u2068${value}\u2069` : value;
  });
}
