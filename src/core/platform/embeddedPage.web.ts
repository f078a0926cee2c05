import type { WebFramePage } from "./WebFrameProps";

/**
 * In a browser, the app itself is the parent page. So the embedded page has to post `{ name, value }`.
 */
export const embeddedPage = (
  url: string,
  _word: string,
  _allowsCamera?: boolean,
): WebFramePage => ({ url });
