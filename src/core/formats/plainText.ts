import { decodeHTMLStrict } from "entities/decode";

/** Removes comments, styles and scripts, which word processors leave in editors' texts. */
export const withoutUnseen = (html: string): string =>
  html.replace(/<!--.*?-->|<(style|script)\b.*?<\/\1>/gis, "");

/**
 * Replaces each run of white space by one space. A single no-break space stays: it keeps an amount and
 * its currency on one line.
 */
export const collapseBlanks = (text: string): string => text.replace(/\s\s+|[^\S \u00a0]/g, " ");

/** Tags at which a browser starts a new line. */
const lineEnds = /(?:<\/?(?:br|p|div|ul|ol|li|h\d|tr|td)\b[^>]*>\s*)+/gi;

/** The words of a piece of HTML, without its tags. A lone "&" or "<" stays as it is. */
export function plainText(html: string): string {
  // Fast path for thousands of names without markup.
  if (!/[<&]/.test(html)) return html.trim();
  const text = withoutUnseen(html)
    .replace(lineEnds, " ")
    .replace(/<[/!a-z][^>]*>/gi, "");
  return decodeHTMLStrict(text).trim();
}
