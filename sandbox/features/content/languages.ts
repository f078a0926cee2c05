import { toGerman } from "../../german/toGerman";

/** A text of the site's editors: in English, German and Arabic. */
export type Text = readonly [english: string, german: string, arabic: string];

// As those who ask spell them; in any other language the answer is in English.
const places: Readonly<Record<string, number>> = { ger: 1, de: 1, arb: 2 };

/** What the backend itself says is written in English alone: `sandbox/german/` has the words for it. */
export type Say = (text: Text | string) => string;

/** Picks the words of a language. */
export const sayIn = (language = ""): Say => {
  const place = places[language] ?? 0;
  return (text) => {
    if (typeof text !== "string") return text[place] ?? text[0];
    return place === 1 ? toGerman(text) : text;
  };
};

export const isRightToLeft = (language = "") => language === "arb";

/** A language as `sayIn` takes it, for the addresses of pictures. */
export const codeOf = (say: Say): string => say(["eng", "ger", "arb"]);
