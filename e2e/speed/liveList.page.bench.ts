/*
 * Tops up a busy sandbox world to 500 live football games and takes two measurements on the same
 * open page. First it scrolls the list in turn with the bare one while prices change. Then it
 * leaves the page alone under a faster stream of prices and compares the heap before and after,
 * where a ratio well above 1 means that memory piles up.
 */
import { readFileSync } from "node:fs";
import { setTimeout } from "node:timers/promises";
import type { CDPSession } from "playwright-core";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { showRatio } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import { compareScrolling } from "./compareScrolling";
import { PriceFeed } from "./PriceFeed";
import { type SpeedTools, slowDown } from "./SpeedTools";

const football = 1;
const games = 500;
const pushesPerSecond = 50;
const heapSeconds = 120;

/** Measures a long list whose prices change all the time: scrolling, and memory. */
export default async function measureLiveList({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  // A function rather than a value, because the games are counted again after the missing ones are
  // added.
  const live = () =>
    [...world.sport.games].filter((game) => game.isLive && game.sport.id === football);
  // The number is taken once, before adding: with 120 live games, 380 follow. With 500 or more,
  // none do.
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
    console.log(
      `Live list of ${live().length} games, ${await compareScrolling(app.page, bare.page, feed)}`,
    );

    // Passes a factor of 1 instead of the default that slows the processor, and keeps the session
    // for reading the heap.
    const devTools = await slowDown(app.page, 1);
    feed.start(5 * pushesPerSecond);
    // Lets the page take prices for ten seconds before the first reading, so that what it
    // allocates at the start counts as the base and not as growth. Between the readings come about
    // 30,000 pushes: 250 a second for 120 seconds.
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

/**
 * Collects garbage first, so that the result, in bytes, covers what the page still holds and not
 * what merely awaits collection.
 */
async function measureHeap(devTools: CDPSession) {
  await devTools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devTools.send("Runtime.getHeapUsage");
  return usedSize;
}
