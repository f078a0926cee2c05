import { writeFile } from "node:fs/promises";
import { setTimeout } from "node:timers/promises";
import type { Page } from "playwright-core";

/** How long a page may go on changing before it is taken as it is. */
const patience = 5_000;

/** Saves a picture of the page once it has stopped changing. */
export async function takeSteadyPicture(page: Page, path: string) {
  const end = performance.now() + patience;
  let picture = await page.screenshot({ animations: "disabled", caret: "hide" });
  for (let unchanged = 0; unchanged < 2 && performance.now() < end; ) {
    await setTimeout(150);
    const next = await page.screenshot({ animations: "disabled", caret: "hide" });
    unchanged = next.equals(picture) ? unchanged + 1 : 0;
    picture = next;
  }
  await writeFile(path, picture);
}
