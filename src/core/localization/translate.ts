import { currentLanguageKey } from "./currentLanguageKey";
import { isRightToLeftLocale } from "./isRightToLeftLocale";
import { reportMissingTranslationKey } from "./missingTranslationKeys";
import { stripHtmlAndCollapseSpaces } from "./stripHtmlAndCollapseSpaces";

/** Texts by key: a key with dots is a path through nested objects. */
export interface Texts {
  readonly [segment: string]: string | Texts;
}

type Arguments = Readonly<Record<string, string>>;

/** Cache of found and stripped texts: each render asks for hundreds. */
const cleanTexts = new Map<string, string>();
let documents: readonly Texts[] = [];
let isEnabled = true;

/** Replaces all texts. A later object overrides the keys of those before it. */
export function setTexts(...next: readonly Texts[]) {
  cleanTexts.clear();
  documents = [...next].reverse();
}

/**
 * The key's text in the player's language, with each "{name}" replaced by the argument of that name.
 * Returns the key itself if it has no text. Markup is removed unless `strip` is false.
 */
export function translate(key: string, args?: Arguments, strip = true): string {
  if (!isEnabled || !key) return key;
  const text = strip ? findCleanText(key) : findText(key);
  return args ? stripHtmlAndCollapseSpaces(fillIn(text, args), strip) : text;
}

/**
 * Translates a text that the backend wrote, if we have a translation; else it's only stripped of markup.
 */
export function cleanText(text: string): string {
  return isEnabled ? stripHtmlAndCollapseSpaces(readText(text) ?? text) : text;
}

/** Testers can switch translations off, to see the keys. */
export const translationsEnabled = (): boolean => isEnabled;

export function setTranslationsEnabled(next = true) {
  isEnabled = next;
}

function findCleanText(key: string): string {
  const known = cleanTexts.get(key);
  if (known !== undefined) return known;
  const text = stripHtmlAndCollapseSpaces(findText(key));
  cleanTexts.set(key, text);
  return text;
}

function findText(key: string): string {
  const text = readText(key) ?? key;
  if (text === key) reportMissingTranslationKey(key);
  return text;
}

/** A text equal to its key is a placeholder in the translation service: nobody has translated it yet. */
function readText(key: string): string | undefined {
  for (const document of documents) {
    const text = readFrom(document, key);
    if (text !== undefined && text !== key) return text;
  }
  return undefined;
}

/** A key with a text can have keys beneath it. Those then contain dots themselves: "A.B" beside "A". */
function readFrom(texts: Texts, key: string): string | undefined {
  const value = Object.hasOwn(texts, key) ? texts[key] : undefined;
  if (typeof value === "string") return value;
  for (let dot = key.indexOf("."); dot >= 0; dot = key.indexOf(".", dot + 1)) {
    const branch = key.slice(0, dot);
    const inner = Object.hasOwn(texts, branch) ? texts[branch] : undefined;
    const text = typeof inner === "object" ? readFrom(inner, key.slice(dot + 1)) : undefined;
    if (text !== undefined) return text;
  }
  return undefined;
}

function fillIn(text: string, args: Arguments): string {
  const isMirrored = isRightToLeftLocale(currentLanguageKey());
  return text.replace(/(\+?)\{(\w+)\}(%?)/g, (placeholder, plus, name: string, percent) => {
    const value = Object.hasOwn(args, name) ? args[name] : undefined;
    if (value === undefined) return placeholder;
    const whole = `${plus}${value}${percent}`;
    // Isolates arguments in texts that run from right to left: amounts with their signs, and names, keep
    // their own direction. Spaces around them stay outside.
    return isMirrored ? whole.replace(/\S(?:.*\S)?/s, "\u2068$&\u2069") : whole;
  });
}
