import { chromium } from "playwright-core";
import { expect, inject, test } from "vitest";
import { World } from "../../sandbox/World";
import { type OpenApp, openApp } from "./openApp";
import { startOfWorld } from "./startOfWorld";

/**
 * A test that walks through the app as a player would, from its first page on. It fails, too, when
 * the page logged an error on the way. Then a picture of where it stood lies in build/journeys/.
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
