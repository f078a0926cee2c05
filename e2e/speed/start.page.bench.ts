import { World } from "../../sandbox/World";
import { median, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import type { SpeedTools } from "./SpeedTools";

const rounds = 9;

/** Measures the start: from the navigation to the first main page. */
export default async function measureStart(tools: SpeedTools) {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) times.push(await measure(tools));
  console.log(`The first main page stands after ${showTime(median(times))}`);
}

async function measure({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  try {
    // Measured within the page, since Playwright only polls.
    await app.page.addInitScript(() => {
      new MutationObserver((_, observer) => {
        if (!document.querySelector("[role=tablist]")) return;
        observer.disconnect();
        requestAnimationFrame(() => performance.mark("shown"));
      }).observe(document, { childList: true, subtree: true });
    });
    // After some visits, the browser has cached and compiled the scripts, like an installed app.
    for (let visit = 0; visit < 4; visit++) {
      await app.page.reload();
      await app.page.waitForFunction(() => performance.getEntriesByName("shown").length > 0);
    }
    return await app.page.evaluate(() => performance.getEntriesByName("shown")[0]?.startTime ?? 0);
  } finally {
    await app.close();
  }
}
