/** A part of a text: a paragraph with its links as "[words]{address}", or more that a tap unfolds. */
export type InfoPart =
  { readonly text: string } | { readonly title: string; readonly parts: readonly InfoPart[] };

const spoilerPart = (name: string) =>
  new RegExp(`<(\\w+)[^>]*class=["'][^"']*\\bspoiler-${name}\\b[^>]*>`, "i");
const [spoilerTitle, spoilerContent] = [spoilerPart("title"), spoilerPart("content")];

/** What the site's editors wrote of a payment method, as HTML. A web page for two lines would be much. */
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

/** The first element that begins so, with all that is nested in it. */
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
  html
    .replace(/\s+/g, " ")
    .replace(/<a\b[^>]*?href=(["'])(.*?)\1[^>]*>(.*?)<\/a>/gi, "[$3]{$2}")
    .replace(/<li\b[^>]*>/gi, "\n• ")
    .replace(/<br\b[^>]*>|<\/?(?:p|div|ul|ol|h\d|tr)\b[^>]*>/gi, "\n")
    .split("\n")
    .map(plainText)
    .filter((text) => text !== "")
    .map((text) => ({ text }));

const entities: Readonly<Record<string, string>> = {
  amp: "&",
  apos: "'",
  gt: ">",
  lt: "<",
  nbsp: "\u00a0",
  quot: '"',
};

const plainText = (html: string): string =>
  html
    .replace(/<[^>]*>/g, "")
    .replace(/&(?:#(\d{1,6}|x[\da-f]{1,5})|(\w+));/gi, (entity, code?: string, name = "") =>
      code ? String.fromCodePoint(Number(`0${code.toLowerCase()}`)) : (entities[name] ?? entity),
    )
    .trim();
