import { chromium } from "playwright-core";
import { expect, inject, test } from "vitest";
import { World } from "../../sandbox/World";
import { type OpenApp, openApp } from "./openApp";
import { startOfWorld } from "./startOfWorld";

interface Options {
  /** Time passes in the world only when the journey advances it: games go the same way in each run. */
  readonly isStill?: boolean;
}

/**
 * An end-to-end test: `walk` uses the app as a player would, from the first page on. Any error that the
 * page logs fails the test, too. After a failure, build/journeys/ has a screenshot.
 *
 * Machines are slow or quick: what mustn't be there yet has to be held back, by `holdAnswers`,
 * `holdRequests` or `world.stop()`. What comes later is awaited with `vi.waitFor`: `expect.poll` fails
 * as soon as another journey of the same file has ended.
 */
export function journey(
  name: string,
  walk: (app: OpenApp) => Promise<void>,
  { isStill = false }: Options = {},
) {
  test.concurrent(name, async ({ onTestFinished }) => {
    const browser = await chromium.connect(inject("browser"));
    onTestFinished(() => browser.close());
    const world = new World({ startsAt: startOfWorld });
    if (!isStill) world.start();
    onTestFinished(() => world.stop());
    const app = await openApp(browser, inject("webFolder"), { world });
    onTestFinished(() => app.close());
    try {
      await walk(app);
      expect(app.errors, "errors of the page").toEqual([]);
    } catch (error) {
      await app.page.screenshot({ path: `build/journeys/${name.replace(/\W+/g, "_")}.png` });
      if (app.errors.length) console.error(`The page's errors:\n${app.errors.join("\n")}`);
      throw error;
    }
  });
}
