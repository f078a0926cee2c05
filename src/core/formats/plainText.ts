import { decodeHTMLStrict } from "entities/decode";

/** Editors' programs leave styles and notes in their texts, which no browser shows. */
export const withoutUnseen = (html: string): string =>
  html.replace(/<!--.*?-->|<(style|script)\b.*?<\/\1>/gis, "");

/** Where a browser begins another line. */
const lineEnds = /(?:<\/?(?:br|p|div|ul|ol|li|h\d|tr|td)\b[^>]*>\s*)+/gi;

/** The words of a piece of HTML, without its tags. A lone "&" or "<" stays as it is. */
export const plainText = (html: string): string =>
  decodeHTMLStrict(
    withoutUnseen(html)
      .replace(lineEnds, " ")
      .replace(/<[/!a-z][^>]*>/gi, ""),
  ).trim();
