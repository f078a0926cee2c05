/*
 * Plays the scenes of the end-to-end tests in a browser and saves pictures of them in `shots`. The
 * arguments choose scenes by parts of their names; without any, all are played. Several loops
 * share one browser and one list of waiting scenes, while each scene gets its own world and app
 * page. A scene's errors don't stop the others, but make the exit code 1.
 */
import { existsSync, readFileSync } from "node:fs";
import { mkdir } from "node:fs/promises";
import { parseEnv } from "node:util";
import { type Browser, chromium } from "playwright-core";
import type { Scene } from "../e2e/scenes/Scene";
import { loadScenes } from "../e2e/shots";
import { openApp } from "../e2e/support/openApp";
import { startOfWorld } from "../e2e/support/startOfWorld";
import { takeSteadyPicture } from "../e2e/support/takeSteadyPicture";
import { World } from "../sandbox/World";
import { exportWebApp } from "./app/exportWebApp";
import { findBrowser } from "./browser/findBrowser";
import { exitOnSignals } from "./processes";

/** Each picture is taken in both of the brand's themes, the default one last. */
const themes = ["light", "dark"];

/**
 * Scenes that run at the same time. Each needs a browser page and a sandbox: use fewer on a busy
 * machine.
 */
const tabs = Number(process.env.SHOT_TABS || 6);

/** Reads the brand from `.env.local`. Its other settings don't affect screenshots. */
function takeBrand() {
  if (!existsSync(".env.local")) return;
  const { EXPO_PUBLIC_BRAND: brand } = parseEnv(readFileSync(".env.local", "utf8"));
  // A brand that the environment already names wins. This has to happen before the web app is
  // exported, since Expo puts such variables into the bundle when it builds.
  if (brand) process.env.EXPO_PUBLIC_BRAND ??= brand;
}

async function takePictures(filters: readonly string[]) {
  const scenes = await loadScenes();
  const waiting = Object.entries(scenes).filter(
    ([name]) => filters.length === 0 || filters.some((filter) => name.includes(filter)),
  );
  if (waiting.length === 0) {
    const names = Object.keys(scenes).join(", ");
    throw new Error(`Nothing is called like "${filters.join('" or "')}". There are: ${names}`);
  }
  await mkdir("shots", { recursive: true });
  const [webFolder, options] = await Promise.all([exportWebApp(), findBrowser()]);
  const browser = await chromium.launch(options);
  try {
    await Promise.all(
      Array.from({ length: tabs }, async () => {
        // `shift` takes a scene off the list without awaiting, so no two loops get the same one. A
        // loop ends when the list is empty.
        for (let next = waiting.shift(); next; next = waiting.shift()) {
          const [name, scene] = next;
          const errors = await play(browser, webFolder, name, scene);
          console.log(errors.length ? `✗ ${name}\n${errors.join("\n")}` : `✓ ${name}`);
          if (errors.length) process.exitCode = 1;
        }
      }),
    );
  } finally {
    await browser.close();
  }
}

/** Plays a scene and returns its errors. */
async function play(browser: Browser, webFolder: string, name: string, scene: Scene) {
  const world = new World({ size: scene.isBusy ? "busy" : "small", startsAt: startOfWorld });
  const app = await openApp(browser, webFolder, { world, density: 2 });
  const { page, errors } = app;
  const take = async (state: string) => {
    for (const theme of themes) {
      // This function runs in the page, where the variables of this file don't exist, so the theme
      // is passed as an argument.
      await page.evaluate((mode) => {
        const controller = window.rivolo?.theme;
        // Swaps the mode at the end of the code: "brand_dark" becomes "brand_light".
        controller?.applyTheme(controller.themeCode.replace(/_\w+$/, `_${mode}`));
      }, theme);
      await takeSteadyPicture(page, `shots/${name}_${state}-${theme}.png`);
    }
  };
  try {
    await page.waitForFunction(() => window.rivolo);
    await scene.play({ ...app, take });
  } catch (error) {
    // Joins the errors that the app's page has gathered so far, so that both kinds are returned.
    errors.push(String(error));
    await page.screenshot({ path: `shots/${name}_failed.png` });
  } finally {
    await app.close();
  }
  return errors;
}

exitOnSignals(1);
takeBrand();
takePictures(process.argv.slice(2)).catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
