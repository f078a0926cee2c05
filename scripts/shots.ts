import { mkdir } from "node:fs/promises";
import { type Browser, chromium } from "playwright-core";
import { shots } from "../e2e/shots";
import { openApp } from "../e2e/support/openApp";
import { takeSteadyPicture } from "../e2e/support/takeSteadyPicture";
import { World } from "../sandbox/World";
import { exportWebApp } from "./app/exportWebApp";
import { findBrowser } from "./browser/findBrowser";
import { exitOnSignals } from "./processes";

const themes = { dark: "rivolo_dark", light: "rivolo_light" };

/** Any moment will do, as long as it is the same for every picture. */
const startsAt = Date.parse("2026-03-14T18:00:00Z");

/** Each costs a browser page and a sandbox. */
const tabs = 6;

interface Picture {
  readonly name: string;
  readonly theme: keyof typeof themes;
}

async function takePictures(filters: readonly string[]) {
  const names = Object.keys(shots).filter(
    (name) => filters.length === 0 || filters.some((filter) => name.includes(filter)),
  );
  if (names.length === 0) throw new Error(`No picture is called like "${filters.join('" or "')}".`);
  const waiting = names.flatMap((name): Picture[] => [
    { name, theme: "dark" },
    { name, theme: "light" },
  ]);
  await mkdir("shots", { recursive: true });
  const [webFolder, options] = await Promise.all([exportWebApp(), findBrowser()]);
  const browser = await chromium.launch(options);
  try {
    await Promise.all(
      Array.from({ length: tabs }, async () => {
        for (let next = waiting.shift(); next; next = waiting.shift()) {
          await takePicture(browser, webFolder, next);
        }
      }),
    );
  } finally {
    await browser.close();
  }
}

async function takePicture(browser: Browser, webFolder: string, picture: Picture) {
  const path = `shots/${picture.name}-${picture.theme}.png`;
  const errors = await show(browser, webFolder, picture, path).catch((error) => [String(error)]);
  console.log(errors.length ? `✗ ${path}\n${errors.join("\n")}` : `✓ ${path}`);
  if (errors.length) process.exitCode = 1;
}

/** Saves the picture, even of a page with errors, and returns these. */
async function show(browser: Browser, webFolder: string, picture: Picture, path: string) {
  const world = new World({ size: "busy", startsAt });
  const options = { world, isStill: true, theme: themes[picture.theme], density: 2 };
  const app = await openApp(browser, webFolder, options);
  try {
    await shots[picture.name]?.(app).catch((error) => app.errors.push(String(error)));
    await takeSteadyPicture(app.page, path);
  } finally {
    await app.close();
  }
  return app.errors;
}

exitOnSignals(1);
takePictures(process.argv.slice(2)).catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
