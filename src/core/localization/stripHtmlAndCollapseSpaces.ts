import { decodeHTMLStrict } from "entities/decode";

// A lone no-break blank stays: it holds an amount and its currency together.
const spaces = /\s\s+|[^\S \u00a0]/g;
const unclean = /<|&#?\w+;|\s\s|[^\S \u00a0]|^\s|\s$/;

/** Plain text of one line: without markup, its words one blank apart. */
export function stripHtmlAndCollapseSpaces(text: string, strip = true): string {
  if (!strip || !unclean.test(text)) return text;
  return decodeHTMLStrict(text.replace(/<[^>]*>/g, " "))
    .replace(spaces, " ")
    .trim();
}
