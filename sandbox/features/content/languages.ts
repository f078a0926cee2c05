/** A text of the site's editors: in English, German and Arabic. */
export type Text = readonly [english: string, german: string, arabic: string];

// As the content service's addresses call them; in any other language it answers in English.
const places: Readonly<Record<string, number>> = { ger: 1, arb: 2 };

export type Say = (text: Text) => string;

/** Picks the words of a language. */
export const sayIn =
  (language = ""): Say =>
  (text) =>
    text[places[language] ?? 0] ?? text[0];

export const isRightToLeft = (language = "") => language === "arb";

/** A language as `sayIn` takes it, for the addresses of pictures. */
export const codeOf = (say: Say): string => say(["eng", "ger", "arb"]);
