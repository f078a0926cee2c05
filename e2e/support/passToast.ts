import type { Page } from "playwright-core";

/** Waits until a toast has gone, which would cover the next pictures. */
export const passToast = (page: Page) => page.clock.runFor(3000);
