import type { Page } from "playwright-core";
import { tab } from "./find";

/**
 * Restarts the app as on a new phone, with the site's current configuration. For a restart that keeps
 * the stored data, reload the page instead.
 */
export async function restart(page: Page) {
  await tab(page, "Home").waitFor();
  await page.evaluate(() => localStorage.clear());
  await page.reload();
}
