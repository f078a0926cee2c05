import type { Page } from "playwright-core";
import { tab } from "./find";

/**
 * Starts the app as on a new phone, with the site's settings of today. For a second start, which finds
 * what the first has left, reload the page.
 */
export async function restart(page: Page) {
  await tab(page, "Home").waitFor();
  await page.evaluate(() => localStorage.clear());
  await page.reload();
}
