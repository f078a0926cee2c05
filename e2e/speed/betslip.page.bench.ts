import { setTimeout } from "node:timers/promises";
import type { Page } from "playwright-core";
import { World } from "../../sandbox/World";
import { median, showTime } from "../../scripts/bench/compare";
import { tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { readLongTasks, watchLongTasks } from "./longTasks";
import { PriceFeed } from "./PriceFeed";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";

const football = 1;
const selections = 20;
const pushesPerSecond = 50;
const keys = 100;

/** After a first digit: each makes the stake and the win ten times, or a tenth of, what they were. */
const typed = ["2", "3", "4", "Backspace", "Backspace", "Backspace"];

/** A player types a stake while all prices of a long slip move, on a slow phone. */
export default async function measureBetslip({ browser, webFolder }: SpeedTools) {
  const world = new World();
  const live = () =>
    [...world.sport.games].filter((game) => game.isLive && game.sport.id === football);
  for (let missing = selections - live().length; missing > 0; missing--) {
    world.sport.add(football, -20);
  }
  world.players.get("demo")?.book(1_000_000, "for the stakes");
  world.settings.partner.change({ max_payout: 0, max_odd_for_multiple_dud: 0 });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const { page } = app;
  const feed = new PriceFeed(world, live(), 1);
  try {
    await app.openPage("LoginPage");
    await logIn(page);
    await tab(page, "Live").click();
    for (let picked = 0; picked < selections; picked++) {
      const draws = page.getByRole("button", { name: /^X /, pressed: false });
      await draws.filter({ visible: true }).first().click();
    }
    await text(page, `${selections} selections`).click();
    await page.getByLabel("Stake: Multiple").fill("1");
    await watchWins(page);
    await slowDown(page);
    await watchLongTasks(page);
    feed.start(pushesPerSecond);
    for (let key = 0; key < keys; key++) {
      // Without the tools' own search for the field, which takes the page longer than the key does.
      await page.keyboard.press(typed[key % typed.length] ?? "");
      await setTimeout(60);
    }
    feed.stop();
    const [frames, tasks] = [await readFrames(page), await readLongTasks(page)];
    const inTime = frames.filter(({ hasWin }) => hasWin);
    console.log(
      `A stake on ${selections} selections, ${feed.count} pushes while typing, processor ÷ ${slowness}: ` +
        `${inTime.length} of ${keys} keys with their win in the next frame, ` +
        `after ${showTime(median(frames.map(({ delay }) => delay)))}; ` +
        `${tasks.length} tasks over 50 ms, the longest ${Math.round(Math.max(0, ...tasks))} ms`,
    );
  } finally {
    feed.stop();
    await app.close();
  }
}

interface KeyFrame {
  /** What it may win fits the stake that is shown. */
  readonly hasWin: boolean;
  /** From the key to the end of the next frame. */
  readonly delay: number;
}

/** Looks at the first frame after each key from now on. */
function watchWins(page: Page) {
  return page.evaluate(() => {
    const frames: KeyFrame[] = [];
    Object.assign(window, { keyFrames: frames });
    const labels = [...document.querySelectorAll("[dir]")].filter(
      ({ textContent, nextElementSibling: value }) =>
        (textContent === "Multiple" || textContent === "Possible win") && value?.textContent,
    );
    window.addEventListener(
      "input",
      ({ target, timeStamp }) => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => {
          const [odds = 0, win = 0] = labels.map(({ nextElementSibling: value }) =>
            Number.parseFloat(value?.textContent ?? ""),
          );
          // A bonus may come on top. The win of another stake is ten times as far away.
          const ratio = win / odds / Number((target as HTMLInputElement).value);
          frames.push({
            hasWin: ratio > 0.9 && ratio < 3,
            delay: performance.now() - timeStamp,
          });
        };
        requestAnimationFrame(() => port2.postMessage(undefined));
      },
      true,
    );
  });
}

const readFrames = (page: Page) =>
  page.evaluate(() => (window as unknown as { keyFrames: KeyFrame[] }).keyFrames);
