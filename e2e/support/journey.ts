import { chromium } from "playwright-core";
import { expect, inject, test } from "vitest";
import { World } from "../../sandbox/World";
import { type OpenApp, openApp } from "./openApp";
import { startOfWorld } from "./startOfWorld";

/**
 * An end-to-end test: `walk` uses the app as a player would, from the first page on. Any error that the
 * page logs fails the test, too. After a failure, build/journeys/ has a screenshot.
 */
export function journey(name: string, walk: (app: OpenApp) => Promise<void>) {
  test.concurrent(name, async ({ onTestFinished }) => {
    const browser = await chromium.connect(inject("browser"));
    onTestFinished(() => browser.close());
    const world = new World({ startsAt: startOfWorld });
    world.start();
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
