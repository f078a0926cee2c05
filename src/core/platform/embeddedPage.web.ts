import type { WebFramePage } from "./WebFrameProps";

/** In a browser the app itself is the page around it. There it has to name what it posts. */
export const embeddedPage = (
  url: string,
  _word: string,
  _allowsCamera?: boolean,
): WebFramePage => ({ url });
