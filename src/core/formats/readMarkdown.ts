import { collapseBlanks, plainText } from "./plainText";

export interface MarkdownPart {
  readonly words: string;
  readonly isBold: boolean;
  /** The address that a tap opens; `undefined` if the words aren't a link. */
  readonly address?: string;
}

export interface MarkdownParagraph {
  readonly parts: readonly MarkdownPart[];
  readonly isHeading: boolean;
}

const heading = /^\s*#{1,6}\s+/;
const listMark = /^\s*[-*+]\s+/;

/** Paragraphs end at an empty line, and before and after headings and list items. */
const paragraphEnds = /\n\s*\n|\n(?=\s*(?:#{1,6}|[-*+]|\d+[.)])\s)|(?<=^\s*#{1,6}\s.*)\n/m;

/** Some texts contain links as HTML. */
const htmlLink = /<a\b[^>]*?href=(["'])([^"'\s]+)\1[^>]*>(.*?)<\/a>/gis;

/** Markdown's autolinks: an address in angle brackets, which would be taken for a tag. */
const bracketed = /<(?:mailto:)?((?:https?:\/\/|www\.)[^\s<>]+|[^\s<>@]+@[^\s<>@]+)>/gi;

/**
 * Matches links, bold text, and emphasis, which is shown as plain text. The last two patterns match bare
 * web and mail addresses, without the punctuation after them.
 */
const marks = new RegExp(
  [
    /\[(?<words>[^\]]+)\]\((?<address>[^\s)]+)[^)]*\)/,
    /(?<bold>\*\*|__)(?<strong>\S.*?)\k<bold>/,
    /(?<![\w*])(?<light>[*_])(?<soft>\S.*?)\k<light>(?![\w*])/,
    /(?<page>\b(?:https?:\/\/|www\.)[^\s<>]*[^\s<>.,:;!?'"()[\]*_])/,
    /(?<mail>(?<![\w.+-])[\w.+-]+@[\w-]+(?:\.[\w-]+)+)/,
  ]
    .map(({ source }) => source)
    .join("|"),
  "gis",
);

/** Parses Markdown, but only what short texts need. */
export const readMarkdown = (text: string): readonly MarkdownParagraph[] =>
  text
    .replaceAll("\r", "")
    .replace(htmlLink, "[$3]($2)")
    .replace(bracketed, "$1")
    .split(paragraphEnds)
    .map((block) => ({
      parts: readParts(plainText(block.replace(heading, "").replace(listMark, "• "))),
      isHeading: heading.test(block),
    }))
    .filter(({ parts }) => parts.length > 0);

function readParts(text: string, isBold = false): readonly MarkdownPart[] {
  const parts: MarkdownPart[] = [];
  const add = (words: string) => words && parts.push({ words: collapseBlanks(words), isBold });
  let end = 0;
  for (const match of text.matchAll(marks)) {
    const { words, address, strong, soft, page, mail } = match.groups ?? {};
    add(text.slice(end, match.index));
    if (words) parts.push(...readParts(words, isBold).map((part) => ({ ...part, address })));
    else if (page)
      parts.push({ words: page, isBold, address: page.replace(/^www/i, "https://$&") });
    else if (mail) parts.push({ words: mail, isBold, address: `mailto:${mail}` });
    else parts.push(...readParts(strong ?? soft ?? "", isBold || strong !== undefined));
    end = match.index + match[0].length;
  }
  add(text.slice(end));
  return parts;
}
