import { decodeHTMLStrict } from "entities/decode";
import { withoutUnseen } from "@/core/formats/plainText";

// A lone no-break blank stays: it holds an amount and its currency together.
const spaces = /\s\s+|[^\S \u00a0]/g;
const unclean = /<|&#?\w+;|\s\s|[^\S \u00a0]|^\s|\s$/;

/** Not the "<" of "<2 or >3". The sentence's own marks stay at their word. */
const tags = /(?:<[/!a-z][^>]*>)+([,.;:!?)])?/gi;

/** Plain text of one line: without markup, its words one blank apart. */
export function stripHtmlAndCollapseSpaces(text: string, strip = true): string {
  if (!strip || !unclean.test(text)) return text;
  return decodeHTMLStrict(withoutUnseen(text).replace(tags, (_, mark = " ") => mark))
    .replace(spaces, " ")
    .trim();
}
