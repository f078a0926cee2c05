const imageTag = /<img[^>]+src=["'](https?:\/\/[^"'>]+)/i;
const imageAddress = /https?:\/\/[^<>]+\.(?:svg|jpe?g|png|gif)(?:\?[^<>]*)?(?=\s*(?:<|$))/i;

interface PopupContent {
  /** Its address. Where there is one, the words around it are left out. */
  readonly picture?: string;
  readonly text?: string;
}

/** What a popup shows of the fragment of HTML, the text or the address that the site gives it. */
export function extractPopupImageOrText(content: string): PopupContent {
  const picture = imageTag.exec(content)?.[1] ?? imageAddress.exec(content)?.[0];
  if (picture) return { picture };
  const words = content.replace(/<[^>]*>/g, "").replaceAll("&nbsp;", " ");
  return { text: words.trim() };
}
