import { readFileSync } from "node:fs";
import { setTimeout } from "node:timers/promises";
import type { Page } from "playwright-core";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { median, showRatio } from "../../scripts/bench/compare";
import { tab } from "../support/find";
import { openApp } from "../support/openApp";
import { type SpeedTools, slowness } from "./SpeedTools";
import { servePhotos } from "./servePhotos";
import { WatchedPage } from "./WatchedPage";

const games = 3000;
const screen = 844;
const screensPerSecond = 4;
const jackpotsPerSecond = 100;
const answerTime = 200;
/** Height of a row, which has two tiles. */
const rowHeight = 168;
/** Distance of one scroll. */
const leg = 10 * screen;
const legs = Math.ceil(((games / 2) * rowHeight) / leg);

/**
 * Scrolls through the slots faster than anybody can look, on a slow phone, while the jackpots grow.
 * Alternates with a static grid, so that a busy machine slows both.
 */
export default async function measureCasino({ browser, webFolder }: SpeedTools) {
  const world = new World();
  // Pictures come from a host of their own, as on a real site: on the same one, the backend's answers
  // would queue behind them.
  const photos = await servePhotos(browser);
  world.settings.site.change({
    jackpot: { enabled: true },
    cms: { media_url: { android: photos.address, ios: photos.address } },
  });
  world.faults.add({ kind: "delay", way: "out", path: "/api/public/", ms: answerTime });
  const bareGrid = readFileSync("e2e/speed/bareGrid.jsx", "utf8");
  const bareFolder = await exportBarePage(bareGrid.replace("/pictures", `${photos.address}$&`));
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const stopJackpots = growJackpots(world);
  try {
    await tab(app.page, "Casino").click();
    await tab(app.page, "All").click();
    await app.page.getByText("Copper Comet").filter({ visible: true }).first().waitFor();
    await setTimeout(2000);
    const [grid, simple] = [await WatchedPage.open(app.page), await WatchedPage.open(bare.page)];
    await watchSights(app.page);
    const heaps: number[] = [];
    for (let trip = 0; trip < 2; trip++) {
      for (let step = 0; step < 2 * legs; step++) {
        const distance = step < legs ? leg : -leg;
        await grid.scroll(distance, screensPerSecond * screen);
        if (step % 5 === 0) await simple.scroll(distance, screensPerSecond * screen);
      }
      heaps.push(await grid.measureHeap());
    }
    const { looks, atEnd, blank } = await readSights(app.page);
    const [first = 0, second = 0] = heaps;
    console.log(
      `${games} casino games there and back twice, ${screensPerSecond} screens a second, to a bare grid: ` +
        `${showRatio(median(grid.work) / median(simple.work))}. Processor ÷ ${slowness}, tasks over 50 ms in ` +
        `${grid.work.length} scrolls: ${grid.describeLongTasks()}; of the bare grid in ` +
        `${simple.work.length}: ${simple.describeLongTasks()}`,
    );
    console.log(
      `Of ${looks} looks, ${atEnd} with the end of the loaded games in sight, ${blank} without a tile. ` +
        `Heap after the second trip: ${showRatio(second / first)} (${(second / 1e6).toFixed(1)} MB)`,
    );
  } finally {
    stopJackpots();
    await app.close();
    await bare.close();
    photos.close();
  }
}

interface Sights {
  looks: number;
  atEnd: number;
  blank: number;
}

/** Checks twenty times a second whether the list's end is visible, and whether tiles are missing. */
const watchSights = (page: Page) =>
  page.evaluate((rowHeight) => {
    const sights = { looks: 0, atEnd: 0, blank: 0 };
    Object.assign(window, { sights });
    let list = document.elementFromPoint(100, 600);
    while (list && list.scrollHeight < list.clientHeight + rowHeight) list = list.parentElement;
    setInterval(() => {
      // Skips the banners above the games.
      if (!list || list.scrollTop < list.clientHeight) return;
      sights.looks++;
      if (list.scrollHeight - list.scrollTop - list.clientHeight < rowHeight) sights.atEnd++;
      // Checks two points: the gap between tiles can't be at both.
      const found = [500, 520].map((y) => document.elementFromPoint(100, y));
      if (!found.some((element) => element?.closest("[role=button]"))) sights.blank++;
    }, 50);
  }, rowHeight);

const readSights = (page: Page) =>
  page.evaluate(() => (window as unknown as { sights: Sights }).sights);

function growJackpots(world: World) {
  let amount = 1000;
  const tell = () => ({
    Status: 200,
    RequestId: "SUBSCRIBE_JECKPOT",
    Data: { Id: 1, Name: "Harbor", PoolGroup: { PoolList: [{ CollectedAmount: amount }] } },
  });
  const feed = world.socket("/jackpots", ({ Command, RequestId = null }) => {
    if (Command === "getjackpots") return { Status: 200, RequestId, Data: [1] };
    return Command === "subscribe" ? tell() : { Status: 0, RequestId };
  });
  const timer = setInterval(() => {
    amount += 0.01;
    feed.tell(tell());
  }, 1000 / jackpotsPerSecond);
  return () => clearInterval(timer);
}
