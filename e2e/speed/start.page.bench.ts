import { World } from "../../sandbox/World";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import type { SpeedTools } from "./SpeedTools";

const rounds = 9;

/** From the address to the first main page, to a bare page of the same framework. */
export default async function measureStart({ browser, webFolder, bareFolder }: SpeedTools) {
  const times = { app: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    times.bare.push(await measure(browser, bareFolder, "#root span, #root [dir]"));
    times.app.push(await measure(browser, webFolder, "[role=tablist]"));
  }
  const [app, bare] = [median(times.app), median(times.bare)];
  console.log(
    `First main page, to a bare page: ${showRatio(app / bare)} (${showTime(app)} to ${showTime(bare)})`,
  );
}

async function measure(browser: SpeedTools["browser"], folder: string, sign: string) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, folder, { world, isRelease: true });
  try {
    // Seen from within: the tools outside look only now and then.
    await app.page.addInitScript((sign) => {
      new MutationObserver((_, observer) => {
        if (!document.querySelector(sign)) return;
        observer.disconnect();
        requestAnimationFrame(() => performance.mark("shown"));
      }).observe(document, { childList: true, subtree: true });
    }, sign);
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
