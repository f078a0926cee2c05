const imageTag = /<img[^>]+src=["'](https?:\/\/[^"'>]+)/i;
const imageAddress = /https?:\/\/[^<>]+\.(?:svg|jpe?g|png|gif)(?:\?[^<>]*)?(?=\s*(?:<|$))/i;
/**
 * HTML tags that end a line or a paragraph. Without a line break in their place, two words would run
 * together.
 */
const lineEnd = /\s*<(?:br|\/p|\/div|\/li|\/h[1-6])\b[^>]*>\s*/gi;

interface PopupContent {
  /** The picture's URL. If there's one, the text around it is left out. */
  readonly picture?: string;
  readonly text?: string;
}

/** Returns what a popup shows of the HTML, text or URL that the site gives it. */
export function extractPopupImageOrText(content: string): PopupContent {
  const picture = imageTag.exec(content)?.[1] ?? imageAddress.exec(content)?.[0];
  if (picture) return { picture };
  const words = content
    .replace(lineEnd, "\n")
    .replace(/<[^>]*>/g, "")
    .replaceAll("&nbsp;", " ");
  return { text: words.trim() };
}
