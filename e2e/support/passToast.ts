import type { Page } from "playwright-core";

/** Lets the time of a toast run out: it would cover what the next pictures are of. */
export const passToast = (page: Page) => page.clock.runFor(3000);
