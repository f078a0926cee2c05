import { World } from "../../sandbox/World";
import { median, showTime } from "../../scripts/bench/compare";
import { openApp } from "../support/openApp";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";

const tabs = ["Home", "Sport", "Live"];
const rounds = 10;

/** From the tap on a main tab to the picture of it, on a slow phone. */
export default async function measureTabs({ browser, webFolder }: SpeedTools) {
  const app = await openApp(browser, webFolder, { world: new World({ size: "busy" }) });
  try {
    await app.page
      .getByTestId(/OddText/)
      .first()
      .waitFor();
    // What the player may open next is fetched by then.
    await app.page.waitForTimeout(2500);
    await slowDown(app.page);
    const times: number[][] = [];
    for (let round = 0; round <= rounds; round++) {
      const ofRound: number[] = [];
      for (const name of tabs) {
        ofRound.push(await app.page.getByRole("tab", { name, exact: true }).evaluate(tapAndWait));
        await app.page.waitForTimeout(400);
      }
      times.push(ofRound);
    }
    const [first = [], ...others] = times;
    const again = others.flat();
    console.log(
      `A main tab, processor ÷ ${slowness}: ${showTime(median(again))}, at most ${showTime(Math.max(...again))}; ` +
        `the first time at most ${showTime(Math.max(...first))}`,
    );
  } finally {
    await app.close();
  }
}

function tapAndWait(tab: Element) {
  const start = performance.now();
  (tab as HTMLElement).click();
  return new Promise<number>((resolve) => {
    requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
  });
}
