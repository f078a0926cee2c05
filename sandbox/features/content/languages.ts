import { toGerman } from "../../german/toGerman";

/** A text in English, German and Arabic. */
export type Text = readonly [english: string, german: string, arabic: string];

// Index into `Text` for each language code that clients send. All others get English.
const places: Readonly<Record<string, number>> = { ger: 1, de: 1, arb: 2 };

/**
 * Translates a text. The backend's texts are plain strings in English; `sandbox/german/` has their
 * translations.
 */
export type Say = (text: Text | string) => string;

/** Returns the translator for a language. */
export const sayIn = (language = ""): Say => {
  const place = places[language] ?? 0;
  return (text) => {
    if (typeof text !== "string") return text[place] ?? text[0];
    return place === 1 ? toGerman(text) : text;
  };
};

export const isRightToLeft = (language = "") => language === "arb";

/** The language code for `sayIn`, to put into the addresses of pictures. */
export const codeOf = (say: Say): string => say(["eng", "ger", "arb"]);
