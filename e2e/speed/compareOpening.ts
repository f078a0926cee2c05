import type { Page } from "playwright-core";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import type { PageName } from "../../src/core/navigation/pages";
import { button } from "../support/find";
import { slowness } from "./SpeedTools";
import { WatchedPage } from "./WatchedPage";

const rounds = 10;

export interface LongPage {
  readonly name: PageName;
  /** Stands in each of its items, and in those of the bare list. */
  readonly sign: string;
}

/**
 * Opens and scrolls a long page, on a slow phone, next to a list whose items do nothing. They take
 * turns, so that a busy machine slows both. Returns what came out, in words.
 */
export async function compareOpening(page: Page, barePage: Page, { name, sign }: LongPage) {
  const list = await WatchedPage.open(page);
  const bareList = await WatchedPage.open(barePage);
  const times: number[] = [];
  const bareTimes: number[] = [];
  for (let round = 0; round <= rounds; round++) {
    times.push(await timeOpening(page, name, sign));
    bareTimes.push(await timeOpening(barePage, name, sign));
    const distance = round % 10 < 5 ? 2400 : -2400;
    await list.scroll(distance, 1200);
    await bareList.scroll(distance, 1200);
    await button(page, "Back").click();
    await button(barePage, "Back").click();
  }
  // The first time brings code and answers that stay.
  const [first = 0, ...again] = times;
  const [time, bareTime] = [median(again), median(bareTimes.slice(1))];
  return (
    `opened, processor ÷ ${slowness}, to a bare list: ${showRatio(time / bareTime)} ` +
    `(${showTime(time)} to ${showTime(bareTime)}); the first time ${showTime(first)}. Scrolled: ` +
    `${showRatio(median(list.work) / median(bareList.work))}, tasks over 50 ms: ` +
    `${list.describeLongTasks()}; of the bare list ${bareList.describeLongTasks()}`
  );
}

/** From the tap to the picture of the first items. */
async function timeOpening(page: Page, name: PageName, sign: string) {
  // Only the page in front is drawn.
  await page.bringToFront();
  await page.waitForTimeout(600);
  return page.evaluate(openAndWait, [name, sign] as const);
}

async function openAndWait([name, sign]: readonly [name: PageName, sign: string]) {
  const start = performance.now();
  if (window.rivolo) window.rivolo.openPage(name as never, undefined as never);
  else document.querySelector<HTMLElement>("[role=button]")?.click();
  for (;;) {
    await new Promise(requestAnimationFrame);
    // What an item says may lie above what takes the tap: that has it as its name.
    const isThere = document
      .elementsFromPoint(195, 500)
      .some(
        ({ role, ariaLabel, textContent }) =>
          role === "button" && `${ariaLabel} ${textContent}`.includes(sign),
      );
    if (isThere) break;
  }
  await new Promise((resolve) => setTimeout(resolve));
  return performance.now() - start;
}
