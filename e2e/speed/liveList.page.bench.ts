import { readFileSync } from "node:fs";
import { setTimeout } from "node:timers/promises";
import type { CDPSession } from "playwright-core";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { median, showRatio } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import { PriceFeed } from "./PriceFeed";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";
import { WatchedPage } from "./WatchedPage";

const football = 1;
const games = 500;
const pushesPerSecond = 50;
const rounds = 10;
const heapSeconds = 120;

/**
 * A long list whose prices never rest, on a slow phone, next to a list of the same rows that knows no
 * games. They take turns, so that a busy machine slows both.
 */
export default async function measureLiveList({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const live = () =>
    [...world.sport.games].filter((game) => game.isLive && game.sport.id === football);
  for (let missing = games - live().length; missing > 0; missing--) world.sport.add(football, -20);
  const bareFolder = await exportBarePage(readFileSync("e2e/speed/bareList.jsx", "utf8"));
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const feed = new PriceFeed(world, live());
  try {
    await app.page
      .getByTestId(/OddText/)
      .first()
      .waitFor();
    await setTimeout(2000);
    const [list, bareList] = [await WatchedPage.open(app.page), await WatchedPage.open(bare.page)];
    for (let round = 0; round < rounds; round++) {
      // Five times down, and up again.
      const distance = round % 10 < 5 ? 2400 : -2400;
      await bareList.scroll(distance, 1200);
      feed.start(pushesPerSecond);
      await list.scroll(distance, 1200);
      feed.stop();
    }
    console.log(
      `Live list of ${live().length} games, scrolled at ${pushesPerSecond} pushes a second, to a bare list: ` +
        `${showRatio(median(list.work) / median(bareList.work))}. Processor ÷ ${slowness}, tasks over 50 ms: ` +
        `${list.describeLongTasks()}; of the bare list ${bareList.describeLongTasks()}`,
    );

    const devTools = await slowDown(app.page, 1);
    feed.start(5 * pushesPerSecond);
    await setTimeout(10_000);
    const before = await measureHeap(devTools);
    await setTimeout(heapSeconds * 1000);
    feed.stop();
    const after = await measureHeap(devTools);
    console.log(
      `Heap after ${heapSeconds} s at ${5 * pushesPerSecond} pushes a second: ${showRatio(after / before)} ` +
        `(${(after / 1e6).toFixed(1)} MB)`,
    );
  } finally {
    feed.stop();
    await app.close();
    await bare.close();
  }
}

async function measureHeap(devTools: CDPSession) {
  await devTools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devTools.send("Runtime.getHeapUsage");
  return usedSize;
}
