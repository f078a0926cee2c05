import { setTimeout } from "node:timers/promises";
import type { Page } from "playwright-core";
import { World } from "../../sandbox/World";
import { median, showRatio } from "../../scripts/bench/compare";
import { tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { PriceFeed } from "./PriceFeed";
import { sumUp, takeSteps, watchComponents } from "./renderedComponents";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";
import { TaskTrace } from "./TaskTrace";

const football = 1;
const selections = 20;
const pushesPerSecond = 50;
const keys = 100;
/** Milliseconds between two keys, for a quick typist. */
const keyPause = 120;

/** Typed after a first digit: each key changes the stake and the possible win by a factor of ten. */
const typed = ["2", "3", "4", "Backspace", "Backspace", "Backspace"];

/** Types a stake on a slow phone while all prices of a long betslip change. */
export default async function measureBetslip(tools: SpeedTools) {
  const { app, feed } = await openSlip(tools);
  const { page } = app;
  try {
    const cost = await measureKeys(page);
    const bare = await page.context().newPage();
    await bare.setContent("<input autofocus>");
    const bareCost = await measureKeys(bare);
    await bare.close();
    await watchWins(page);
    await slowDown(page);
    const trace = await TaskTrace.start(page);
    feed.start(pushesPerSecond);
    await type(page);
    feed.stop();
    const [wins, tasks] = [await readWins(page), await trace.stop()];
    console.log(
      `A stake on ${selections} selections, ${feed.count} pushes while typing, processor ÷ ${slowness}: ` +
        `${wins.filter(Boolean).length} of ${keys} keys with their win in the next frame, ` +
        `${tasks.length} tasks over 50 ms, the longest ${Math.round(Math.max(0, ...tasks))} ms`,
    );
    console.log(`A key at rest, to one in a bare page: ${showRatio(cost / bareCost)}`);
  } finally {
    feed.stop();
    await app.close();
  }
  await countPrices(tools);
}

/** Counts the components that re-render when only prices change. */
async function countPrices(tools: SpeedTools) {
  const { app, feed } = await openSlip(tools, watchComponents);
  const { page } = app;
  try {
    await takeSteps(page);
    const costs: number[] = [];
    for (let price = 0; price < 9; price++) {
      feed.push();
      costs.push(sumUp(await takeSteps(page)));
    }
    feed.start(pushesPerSecond);
    await setTimeout(5000);
    feed.stop();
    const all = sumUp(await takeSteps(page)) / 5;
    console.log(
      `A price in a slip of ${selections} draws ${median(costs)} components, ${pushesPerSecond} a second ` +
        `draw ${Math.round(all)}`,
    );
  } finally {
    feed.stop();
    await app.close();
  }
}

/** Opens a long betslip with the stake's field focused. */
async function openSlip({ browser, webFolder }: SpeedTools, prepare = async (_: Page) => {}) {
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
  await prepare(page);
  await app.openPage("LoginPage");
  await logIn(page);
  await tab(page, "Live").click();
  for (let picked = 0; picked < selections; picked++) {
    const draws = page.getByRole("button", { name: /^X /, pressed: false });
    await draws.filter({ visible: true }).first().click();
  }
  await text(page, `${selections} selections`).click();
  await page.getByLabel("Stake: Multiple").fill("1");
  return { app, feed: new PriceFeed(world, live(), 1) };
}

async function type(page: Page) {
  for (let key = 0; key < keys; key++) {
    // Uses the keyboard directly: finding the field through Playwright would take the page longer than
    // the key.
    await page.keyboard.press(typed[key % typed.length] ?? "");
    await setTimeout(keyPause);
  }
}

/** Measures the CPU time for typing, which other programs hardly affect. */
async function measureKeys(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Performance.enable", { timeDomain: "threadTicks" });
  const read = async () => {
    const { metrics } = await devTools.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0;
  };
  const before = await read();
  await type(page);
  const after = await read();
  await devTools.detach();
  return after - before;
}

/** Checks in the first frame after each key whether the possible win matches the stake. */
function watchWins(page: Page) {
  return page.evaluate(() => {
    const wins: boolean[] = [];
    Object.assign(window, { wins });
    const labels = [...document.querySelectorAll("[dir]")].filter(
      ({ textContent, nextElementSibling: value }) =>
        (textContent === "Multiple" || textContent === "Possible win") && value?.textContent,
    );
    window.addEventListener(
      "input",
      ({ target }) => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => {
          const [odds = 0, win = 0] = labels.map(({ nextElementSibling: value }) =>
            Number.parseFloat(value?.textContent ?? ""),
          );
          // The tolerance allows for a bonus. The win for the previous stake would be off by a factor of
          // ten.
          const ratio = win / odds / Number((target as HTMLInputElement).value);
          wins.push(ratio > 0.9 && ratio < 3);
        };
        requestAnimationFrame(() => port2.postMessage(undefined));
      },
      true,
    );
  });
}

const readWins = (page: Page) =>
  page.evaluate(() => (window as unknown as { wins: boolean[] }).wins);
