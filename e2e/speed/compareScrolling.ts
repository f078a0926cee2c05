import type { Page } from "playwright-core";
import { median, showRatio } from "../../scripts/bench/compare";
import type { PriceFeed } from "./PriceFeed";
import { slowness } from "./SpeedTools";
import { WatchedPage } from "./WatchedPage";

const pushesPerSecond = 50;
const rounds = 10;

/**
 * Scrolls a list whose prices change all the time, on a slow phone, compared with static rows. They
 * alternate, so that a busy machine slows both. Returns the results as text.
 */
export async function compareScrolling(page: Page, barePage: Page, feed: PriceFeed) {
  const [list, bareList] = [await WatchedPage.open(page), await WatchedPage.open(barePage)];
  for (let round = 0; round < rounds; round++) {
    // Five times down, and up again.
    const distance = round % 10 < 5 ? 2400 : -2400;
    await bareList.scroll(distance, 1200);
    feed.start(pushesPerSecond);
    await list.scroll(distance, 1200);
    feed.stop();
  }
  return (
    `scrolled at ${pushesPerSecond} pushes a second, to a bare list: ` +
    `${showRatio(median(list.work) / median(bareList.work))}. Processor ÷ ${slowness}, tasks over 50 ms: ` +
    `${list.describeLongTasks()}; of the bare list ${bareList.describeLongTasks()}`
  );
}
