/*
 * Plays the offer of a newer app version, first as an optional update and then as a required one,
 * and takes a picture of each state. Both scenes begin in `startOld`, which changes the site
 * settings and restarts the app; `min` and the package name decide what follows.
 */
import { button, tab, text } from "../support/find";
import { restart } from "../support/restart";
import type { Scene, Stage } from "./Scene";

/** Restarts the app on a site that offers a newer version. */
async function startOld({ page, world }: Stage, min: string, name = "newest") {
  // The first start still finds no newer version.
  await tab(page, "Home").waitFor();
  const { origin } = new URL(page.url());
  world.settings.site.change({
    versions: { min, current: "3.4.0" },
    platforms: { android: { update_url: `${origin}/packages/${name}.apk` } },
  });
  // The settings changed while the app was already running, so it must start again to meet the
  // newer version.
  await restart(page);
  await text(page, "Time to update").waitFor();
}

/** From now on, all responses stop after more than half of their content. */
const holdBack = `
  window.fetch = async () => {
    const begin = new Uint8Array(565);
    const body = new ReadableStream({ start: (controller) => controller.enqueue(begin) });
    return new Response(body, { headers: { "content-length": 1000 } });
  };`;

export const appUpdateScenes: Readonly<Record<string, Scene>> = {
  app_update: {
    async play(stage) {
      const { page, take } = stage;
      await startOld(stage, "1.0.0");
      await take("recommended");
      await button(page, "Update").click();
      await button(page, "Install").waitFor();
      await take("here");
      await button(page, "Not now").click();
      await tab(page, "Home").waitFor();
      await button(page, "Menu").click();
      await button(page, "Update").scrollIntoViewIfNeeded();
      await page.waitForTimeout(500);
      await take("menu");
    },
  },
  app_update_required: {
    async play(stage) {
      const { page, take } = stage;
      await startOld(stage, "3.0.0", "missing");
      await take("news");
      await button(page, "Update").click();
      await button(page, "Try again").waitFor();
      await take("failed");
      // Replaces `fetch` inside the running page, so it must come after the failed download and
      // before the next try.
      await page.evaluate(holdBack);
      await button(page, "Try again").click();
      // 565 of 1000 bytes are 56.5 %, shown rounded down. The stream is never closed, so the
      // progress stays there for the picture.
      await text(page, "56 %").waitFor();
      await take("on_its_way");
    },
  },
};
