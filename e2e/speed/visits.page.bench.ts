import { World } from "../../sandbox/World";
import { tab } from "../support/find";
import { openApp } from "../support/openApp";
import { sumUp, takeSteps, watchComponents } from "./renderedComponents";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";
import { servePhotos } from "./servePhotos";
import { TaskTrace } from "./TaskTrace";

const tabs = ["Home", "Sport", "Casino", "Live"];

/** Milliseconds after which a first visit has surely finished rendering. */
const firstVisit = 8000;

export default async function measureVisits(tools: SpeedTools) {
  await countDrawing(tools);
  await watchFirstVisits(tools);
}

/** Finds long tasks, which block touches, while each tab renders for the first time. */
async function watchFirstVisits({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const photos = await servePhotos(browser);
  const media_url = { android: photos.address, ios: photos.address };
  world.settings.site.change({ cms: { media_url } });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const { page } = app;
  try {
    await tab(page, "Live").waitFor();
    await page.waitForTimeout(firstVisit);
    await slowDown(page);
    for (const name of tabs) {
      // Finds the tab before the trace starts, since that is work for the page, too.
      const place = (await tab(page, name).boundingBox())!;
      const trace = await TaskTrace.start(page);
      await page.touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
      await page.waitForTimeout(firstVisit);
      const tasks = await trace.stop();
      console.log(
        `First visit of ${name}, processor ÷ ${slowness}: ${tasks.length} tasks over 50 ms, the longest ` +
          `${Math.round(Math.max(0, ...tasks))} ms`,
      );
    }
  } finally {
    await app.close();
    photos.close();
  }
}

/** Counts the components rendered on the first visit to each main tab, and on the next. */
async function countDrawing({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const { page } = app;
  try {
    // On a fast processor, React would merge several steps.
    await slowDown(page);
    await watchComponents(page);
    await tab(page, "Live").waitFor();
    report("The start", await takeSteps(page));
    for (const visit of ["First", "Next"]) {
      for (const name of tabs) {
        await tab(page, name).click();
        report(`${visit} visit of ${name}`, await takeSteps(page));
      }
    }
  } finally {
    await app.close();
  }
}

const report = (name: string, steps: readonly number[]) =>
  console.log(
    `${name}: ${sumUp(steps)} components in ${steps.length} steps, at most ${Math.max(0, ...steps)}`,
  );
