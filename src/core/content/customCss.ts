let code = "";

/** The partner's own styles for HTML content; empty where there are none. */
export const customCss = (): string => code;

/** For `CustomCssService` and tests. Without an argument, it removes the styles. */
export function setCustomCss(next = "") {
  code = next;
}
