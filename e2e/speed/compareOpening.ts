import type { Page } from "playwright-core";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import type { PageName } from "../../src/core/navigation/pages";
import { button } from "../support/find";
import { slowness } from "./SpeedTools";
import { WatchedPage } from "./WatchedPage";

const rounds = 10;

export interface LongPage {
  readonly name: PageName;
  /** A text in each item of this list and of the baseline. */
  readonly sign: string;
}

/**
 * Opens and scrolls a long page on a slow phone, compared with a list of static items. They alternate,
 * so that a busy machine slows both. Returns the results as text.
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
  // The first time also loads code and data, which are then cached.
  const [first = 0, ...again] = times;
  const [time, bareTime] = [median(again), median(bareTimes.slice(1))];
  return (
    `opened, processor ÷ ${slowness}, to a bare list: ${showRatio(time / bareTime)} ` +
    `(${showTime(time)} to ${showTime(bareTime)}); the first time ${showTime(first)}. Scrolled: ` +
    `${showRatio(median(list.work) / median(bareList.work))}, tasks over 50 ms: ` +
    `${list.describeLongTasks()}; of the bare list ${bareList.describeLongTasks()}`
  );
}

/** Time from the tap until the first items are painted. */
async function timeOpening(page: Page, name: PageName, sign: string) {
  // Browsers only paint the tab in front.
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
    // The text may be in the name of the element that takes the tap, instead of in its content.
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
