import { decodeHTMLStrict } from "entities/decode";

/** The words of a piece of HTML, without its tags. A lone "&" or "<" stays as it is. */
export const plainText = (html: string): string =>
  decodeHTMLStrict(html.replace(/<[/!a-z][^>]*>/gi, "")).trim();
