import type { Locator } from "playwright-core";
import { World } from "../../sandbox/World";
import { median, showRatio, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";

const tabs = ["Home", "Sport", "Live"];
const rounds = 10;

/**
 * Measures the time from a tap on a main tab until it's painted, on a slow phone, compared with a tap on
 * a minimal page.
 */
export default async function measureTabs({ browser, webFolder, bareFolder }: SpeedTools) {
  const open = (folder: string) =>
    openApp(browser, folder, { world: new World({ size: "busy" }), isRelease: true });
  const app = await open(webFolder);
  const bare = await open(bareFolder);
  try {
    await app.page
      .getByTestId(/OddText/)
      .first()
      .waitFor();
    // By now, the app has prefetched the pages that are likely to open next.
    await app.page.waitForTimeout(2500);
    await slowDown(app.page);
    await slowDown(bare.page);
    const times: number[][] = [];
    const bareTimes: number[] = [];
    for (let round = 0; round <= rounds; round++) {
      const ofRound: number[] = [];
      for (const name of tabs) {
        ofRound.push(await tap(app.page.getByRole("tab", { name, exact: true })));
        bareTimes.push(await tap(bare.page.getByText("Ready")));
      }
      times.push(ofRound);
    }
    const [first = [], ...others] = times;
    const again = others.flat();
    const [time, bareTime] = [median(again), median(bareTimes)];
    console.log(
      `A main tab, processor ÷ ${slowness}, to a bare page: ${showRatio(time / bareTime)} ` +
        `(${showTime(time)} to ${showTime(bareTime)}), at most ${showTime(Math.max(...again))}; ` +
        `the first time at most ${showTime(Math.max(...first))}`,
    );
  } finally {
    await app.close();
    await bare.close();
  }
}

async function tap(place: Locator) {
  // Browsers only paint the tab in front.
  await place.page().bringToFront();
  await place.page().waitForTimeout(400);
  return place.evaluate(tapAndWait);
}

function tapAndWait(place: Element) {
  const start = performance.now();
  (place as HTMLElement).click();
  return new Promise<number>((resolve) => {
    requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
  });
}
