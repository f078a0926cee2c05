let code = "";

/** The partner's own styles for HTML content; empty where there are none. */
export const customCss = (): string => code;

/** `CustomCssService` alone calls this, and tests; without an argument, there are none. */
export function setCustomCss(next = "") {
  code = next;
}
