import { htmlParagraphs } from "@/core/formats/htmlParagraphs";
import { plainText } from "@/core/formats/plainText";

/** A paragraph, with its links as "[words]{address}", or a section that can be unfolded. */
export type InfoPart =
  { readonly text: string } | { readonly title: string; readonly parts: readonly InfoPart[] };

const spoilerPart = (name: string) =>
  new RegExp(`<(\\w+)[^>]*class=["'][^"']*\\bspoiler-${name}\\b[^>]*>`, "i");
const [spoilerTitle, spoilerContent] = [spoilerPart("title"), spoilerPart("content")];

/** Reads the HTML from the CMS about a payment method. Two lines of text aren't worth a web view. */
export function readInfoText(html: string): readonly InfoPart[] {
  const title = findElement(html, spoilerTitle);
  const content = title && findElement(html.slice(title.end), spoilerContent);
  if (!title || !content) return readParagraphs(html);
  return [
    ...readParagraphs(html.slice(0, title.start)),
    { title: plainText(title.inner), parts: readInfoText(content.inner) },
    ...readInfoText(html.slice(title.end + content.end)),
  ];
}

/** Finds the first element whose opening tag matches, with everything nested in it. */
function findElement(html: string, opening: RegExp) {
  const found = opening.exec(html);
  if (!found) return undefined;
  const from = found.index + found[0].length;
  const tags = new RegExp(`<(/?)${found[1]}\\b[^>]*>`, "gi");
  tags.lastIndex = from;
  let depth = 1;
  for (let tag = tags.exec(html); tag; tag = tags.exec(html)) {
    depth += tag[1] ? -1 : 1;
    if (depth > 0) continue;
    return { start: found.index, inner: html.slice(from, tag.index), end: tags.lastIndex };
  }
  return { start: found.index, inner: html.slice(from), end: html.length };
}

const readParagraphs = (html: string): readonly InfoPart[] =>
  htmlParagraphs(html).map(({ text }) => ({ text }));
