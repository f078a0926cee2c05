import { currentLanguageKey } from "./currentLanguageKey";
import { isRightToLeftLocale } from "./isRightToLeftLocale";
import { reportMissingTranslationKey } from "./missingTranslationKeys";
import { stripHtmlAndCollapseSpaces } from "./stripHtmlAndCollapseSpaces";

/** Texts by key: a key with dots is a path through nested objects. */
export interface Texts {
  readonly [segment: string]: string | Texts;
}

type Arguments = Readonly<Record<string, string>>;

/** Screens ask for hundreds of texts at every draw: each is looked for and cleaned once. */
const cleanTexts = new Map<string, string>();
let documents: readonly Texts[] = [];
let isEnabled = true;

/** Which texts are in force. Where two documents hold the same key, the later one wins. */
export function setTexts(...next: readonly Texts[]) {
  cleanTexts.clear();
  documents = [...next].reverse();
}

/**
 * The text of a key in the player's language, each "{name}" replaced by the argument of that name.
 * A key without a text yields the key itself. Tags are taken out, unless `strip` is false.
 */
export function translate(key: string, args?: Arguments, strip = true): string {
  if (!isEnabled || !key) return key;
  const text = strip ? findCleanText(key) : findText(key);
  return args ? stripHtmlAndCollapseSpaces(fillIn(text, args), strip) : text;
}

/** A text that the backend wrote: translated where we know it, else as it is, without markup. */
export function cleanText(text: string): string {
  return isEnabled ? stripHtmlAndCollapseSpaces(readText(text) ?? text) : text;
}

/** Whether keys are translated. Developers may look at the keys themselves. */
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

/** A text that is its own key stands for one that nobody has written there yet. */
function readText(key: string): string | undefined {
  for (const document of documents) {
    const text = readFrom(document, key);
    if (text !== undefined && text !== key) return text;
  }
  return undefined;
}

/** A text may have others beneath it: then their segments have dots, too. */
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
    // Amounts with their signs, and names, keep their own direction within a text that runs from right
    // to left. A blank beside them is a part of that text.
    return isMirrored ? whole.replace(/\S(?:.*\S)?/s, "\u2068$&\u2069") : whole;
  });
}
