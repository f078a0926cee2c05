import { World } from "../../sandbox/World";
import { tab } from "../support/find";
import { openApp } from "../support/openApp";
import { sumUp, takeSteps, watchComponents } from "./drawnComponents";
import { type SpeedTools, slowDown } from "./SpeedTools";

const tabs = ["Home", "Sport", "Casino", "Live"];

/** What React draws when the player first comes to a main tab, and when they come back. */
export default async function measureVisits({ browser, webFolder }: SpeedTools) {
  const world = new World({ size: "busy" });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  const { page } = app;
  try {
    // On a quick processor, React does several steps in one.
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
