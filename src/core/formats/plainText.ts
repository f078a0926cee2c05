import { decodeHTMLStrict } from "entities/decode";

/** Editors' programs leave styles and notes in their texts, which no browser shows. */
export const withoutUnseen = (html: string): string =>
  html.replace(/<!--.*?-->|<(style|script)\b.*?<\/\1>/gis, "");

/** A lone no-break blank stays: it holds an amount and its currency together. */
export const collapseBlanks = (text: string): string => text.replace(/\s\s+|[^\S \u00a0]/g, " ");

/** Where a browser begins another line. */
const lineEnds = /(?:<\/?(?:br|p|div|ul|ol|li|h\d|tr|td)\b[^>]*>\s*)+/gi;

/** The words of a piece of HTML, without its tags. A lone "&" or "<" stays as it is. */
export function plainText(html: string): string {
  // Most are names, and there are thousands.
  if (!/[<&]/.test(html)) return html.trim();
  const text = withoutUnseen(html)
    .replace(lineEnds, " ")
    .replace(/<[/!a-z][^>]*>/gi, "");
  return decodeHTMLStrict(text).trim();
}
