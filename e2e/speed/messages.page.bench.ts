import { readFileSync } from "node:fs";
import type { Page } from "playwright-core";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import { button } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { type SpeedTools, slowness } from "./SpeedTools";
import { WatchedPage } from "./WatchedPage";

const rounds = 10;

/** A player with 1,000 messages opens and scrolls them, next to a list whose rows do nothing. */
export default async function measureMessages({ browser, webFolder }: SpeedTools) {
  const bareFolder = await exportBarePage(readFileSync("e2e/speed/bareMessages.jsx", "utf8"));
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world: new World(), isRelease: true });
  try {
    await app.openPage("LoginPage");
    await logIn(app.page, "demo-history");
    await button(app.page, "Log in").waitFor({ state: "detached" });
    const list = await WatchedPage.open(app.page);
    const bareList = await WatchedPage.open(bare.page);
    const times: number[] = [];
    const bareTimes: number[] = [];
    for (let round = 0; round <= rounds; round++) {
      times.push(await timeOpening(app.page));
      bareTimes.push(await timeOpening(bare.page));
      const distance = round % 10 < 5 ? 2400 : -2400;
      await list.scroll(distance, 1200);
      await bareList.scroll(distance, 1200);
      await button(app.page, "Back").click();
      await button(bare.page, "Back").click();
    }
    // The first time brings code and answers that stay.
    const [first = 0, ...again] = times;
    const [time, bareTime] = [median(again), median(bareTimes.slice(1))];
    console.log(
      `1,000 messages opened, processor ÷ ${slowness}, to a bare list: ${showRatio(time / bareTime)} ` +
        `(${showTime(time)} to ${showTime(bareTime)}); the first time ${showTime(first)}. Scrolled: ` +
        `${showRatio(median(list.work) / median(bareList.work))}, tasks over 50 ms: ` +
        `${list.describeLongTasks()}; of the bare list ${bareList.describeLongTasks()}`,
    );
  } finally {
    await app.close();
    await bare.close();
  }
}

/** From the tap to the picture of the first rows. */
async function timeOpening(page: Page) {
  // Only the page in front is drawn.
  await page.bringToFront();
  await page.waitForTimeout(600);
  return page.evaluate(openAndWait);
}

async function openAndWait() {
  const start = performance.now();
  if (window.rivolo) window.rivolo.openPage("MessagesPage");
  else document.querySelector<HTMLElement>("[role=button]")?.click();
  for (;;) {
    await new Promise(requestAnimationFrame);
    const row = document.elementFromPoint(195, 500)?.closest("[role=button]");
    if (row?.textContent?.includes("bets of week")) break;
  }
  await new Promise((resolve) => setTimeout(resolve));
  return performance.now() - start;
}
