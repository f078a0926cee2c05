/** Texts by key: a key with dots is a path through nested objects. */
export interface Texts {
  readonly [segment: string]: string | Texts;
}

let texts: Texts = {};

/** Start-up and a change of language say which texts are in force. */
export function setTexts(next: Texts) {
  texts = next;
}

/**
 * The text of a key in the player's language, each "{name}" replaced by the argument of that name.
 * A key without a text yields the key itself.
 */
export function translate(key: string, args: Readonly<Record<string, string>> = {}): string {
  let found: string | Texts | undefined = texts;
  for (const segment of key.split(".")) {
    found = typeof found === "object" && Object.hasOwn(found, segment) ? found[segment] : undefined;
  }
  if (typeof found !== "string") return key;
  return found.replace(/\{(\w+)\}/g, (placeholder, name: string) => args[name] ?? placeholder);
}
