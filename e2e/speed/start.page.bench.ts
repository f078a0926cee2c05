import { World } from "../../sandbox/World";
import { median, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import type { SpeedTools } from "./SpeedTools";

const rounds = 9;

/** From the address to the first main page. */
export default async function measureStart(tools: SpeedTools) {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) times.push(await measure(tools));
  console.log(`The first main page stands after ${showTime(median(times))}`);
}

async function measure({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  try {
    // Seen from within: the tools outside look only now and then.
    await app.page.addInitScript(() => {
      new MutationObserver((_, observer) => {
        if (!document.querySelector("[role=tablist]")) return;
        observer.disconnect();
        requestAnimationFrame(() => performance.mark("shown"));
      }).observe(document, { childList: true, subtree: true });
    });
    // After some visits the browser has the scripts at hand and compiled, as a phone has an installed app.
    for (let visit = 0; visit < 4; visit++) {
      await app.page.reload();
      await app.page.waitForFunction(() => performance.getEntriesByName("shown").length > 0);
    }
    return await app.page.evaluate(() => performance.getEntriesByName("shown")[0]?.startTime ?? 0);
  } finally {
    await app.close();
  }
}
