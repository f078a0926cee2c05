import { collapseBlanks, plainText, withoutUnseen } from "./plainText";

export interface HtmlParagraph {
  /** Contains links as "[words]{address}". */
  readonly text: string;
  readonly isHeading: boolean;
}

/** Marks headings during parsing. A control character, since texts don't contain any. */
const headingMark = "\u0001";

/** Parses simple HTML into plain paragraphs: for a few lines, a web view would be too slow. */
export const htmlParagraphs = (html: string): readonly HtmlParagraph[] =>
  collapseBlanks(withoutUnseen(html))
    .replace(/<a\b[^>]*?href=(["'])(.*?)\1[^>]*>(.*?)<\/a>/gi, "[$3]{$2}")
    .replace(/<li\b[^>]*>/gi, "\n• ")
    .replace(/<h\d\b[^>]*>/gi, `\n${headingMark}`)
    .replace(/<br\b[^>]*>|<\/?(?:p|div|ul|ol|h\d|tr)\b[^>]*>/gi, "\n")
    .split("\n")
    .map((line) => ({
      text: plainText(line.replace(headingMark, "")),
      isHeading: line.startsWith(headingMark),
    }))
    .filter(({ text }) => text !== "");
