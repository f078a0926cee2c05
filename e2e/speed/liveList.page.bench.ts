import { setTimeout } from "node:timers/promises";
import { World } from "../../sandbox/World";
import { showRatio } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import { readLongTasks, watchLongTasks } from "./longTasks";
import { PriceFeed } from "./PriceFeed";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";

const football = 1;
const games = 500;
const pushesPerSecond = 50;
const scrollSeconds = 20;
const heapSeconds = 120;

/** A long list whose prices never rest, on a slow phone. */
export default async function measureLiveList({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const live = () =>
    [...world.sport.games].filter((game) => game.isLive && game.sport.id === football);
  for (let missing = games - live().length; missing > 0; missing--) world.sport.add(football, -20);
  const app = await openApp(browser, webFolder, { world });
  const feed = new PriceFeed(world, live());
  try {
    await app.page.getByRole("tab", { name: "Live" }).click();
    await app.page
      .getByTestId(/OddText/)
      .first()
      .waitFor();
    await setTimeout(2000);
    const devTools = await slowDown(app.page);
    await watchLongTasks(app.page);
    feed.start(pushesPerSecond);
    for (let second = 0; second < scrollSeconds; second++) {
      await devTools.send("Input.synthesizeScrollGesture", {
        x: 195,
        y: 500,
        yDistance: second % 8 < 4 ? -1200 : 1200,
        speed: 1200,
      });
    }
    feed.stop();
    const tasks = await readLongTasks(app.page);
    console.log(
      `Live list of ${live().length} games, ${feed.count} pushes while scrolling, processor ÷ ${slowness}: ` +
        `${tasks.length} tasks over 50 ms, the longest ${Math.round(Math.max(0, ...tasks))} ms`,
    );

    await slowDown(app.page, 1);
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
  }
}

async function measureHeap(devTools: Awaited<ReturnType<typeof slowDown>>) {
  await devTools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devTools.send("Runtime.getHeapUsage");
  return usedSize;
}
