import { collapseBlanks, plainText, withoutUnseen } from "./plainText";

export interface HtmlParagraph {
  /** Links stand in it as "[words]{address}". */
  readonly text: string;
  readonly isHeading: boolean;
}

/** No editor can type it. */
const headingMark = "\u0001";

/** What editors wrote as HTML. A web page for some lines would be much. */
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
