import type { Page } from "playwright-core";
import { tab } from "./find";

/** The site's settings hold from the next start on, if the last one has left none. */
export async function restart(page: Page) {
  await tab(page, "Home").waitFor();
  await page.evaluate(() => localStorage.clear());
  await page.reload();
}
