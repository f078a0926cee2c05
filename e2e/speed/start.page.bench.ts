import { World } from "../../sandbox/World";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import type { SpeedTools } from "./SpeedTools";

const rounds = 9;

/** From the address to the first main page, to a bare page of the same framework. */
export default async function measureStart({ browser, webFolder, bareFolder }: SpeedTools) {
  const times = { app: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    times.bare.push(await measure(browser, bareFolder, "text=Ready"));
    times.app.push(await measure(browser, webFolder, "[role=tablist]"));
  }
  const [app, bare] = [median(times.app), median(times.bare)];
  console.log(
    `First main page, to a bare page: ${showRatio(app / bare)} (${showTime(app)} to ${showTime(bare)})`,
  );
}

async function measure(browser: SpeedTools["browser"], folder: string, sign: string) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, folder, { world });
  try {
    // The first visit fills the browser's cache, as an installed app lies on the phone.
    await app.page.waitForSelector(sign);
    await app.page.reload({ waitUntil: "commit" });
    await app.page.waitForSelector(sign);
    return await app.page.evaluate(() => performance.now());
  } finally {
    await app.close();
  }
}
