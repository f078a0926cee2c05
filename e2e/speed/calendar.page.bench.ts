/*
 * Fills a sandbox world with 3,000 football games for tomorrow, opens the calendar on that day and
 * prints how scrolling it compares with the bare list. The app and the baseline run side by side,
 * each with a world of its own, and the price feed pushes only to the games added here.
 */
import { readFileSync } from "node:fs";
import { setTimeout } from "node:timers/promises";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { openApp } from "../support/openApp";
import { compareScrolling } from "./compareScrolling";
import { PriceFeed } from "./PriceFeed";
import type { SpeedTools } from "./SpeedTools";

const football = 1;
const games = 3000;

/** Scrolls through a calendar day with many games whose prices change, compared with static rows. */
export default async function measureCalendar({ browser, webFolder }: SpeedTools) {
  const world = new World();
  // Hour 36 of today rolls over to noon tomorrow. The result is in minutes from now: at 18:00 it's
  // 1080, if the clocks don't change overnight.
  const tomorrow = (new Date().setHours(36, 0, 0, 0) - Date.now()) / 60_000;
  const day = Array.from({ length: games }, () => world.sport.add(football, tomorrow));
  const bareFolder = await exportBarePage(readFileSync("e2e/speed/bareList.jsx", "utf8"));
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const feed = new PriceFeed(world, day);
  try {
    await app.openPage("LiveCalendarPage");
    await app.page.getByRole("radio").filter({ visible: true }).nth(1).click();
    // Waits until a tab's name starts with a number from 3000 to 3099, which shows that the added
    // games have arrived. The pattern has to change along with `games`.
    await app.page.getByRole("tab", { name: /^30\d\d/ }).waitFor();
    await setTimeout(2000);
    console.log(
      `Calendar day of ${games} games, ${await compareScrolling(app.page, bare.page, feed)}`,
    );
  } finally {
    // A scroll that throws skips the stop in `compareScrolling`, so the feed is stopped here as
    // well.
    feed.stop();
    await app.close();
    await bare.close();
  }
}
