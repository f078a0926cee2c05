/*
 * Measures what the app adds to the bare cost of showing 300 achievements. Two apps run side by
 * side, each with a world of its own: the real one, fed with made-up achievements, and a plain
 * grid. Both load their pictures from the same photo server, and `compareOpening` gets both pages.
 */
import { readFileSync } from "node:fs";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import type { JsonObject } from "../../src/core/backend/protocol";
import { button } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { compareOpening } from "./compareOpening";
import type { SpeedTools } from "./SpeedTools";
import { servePhotos } from "./servePhotos";

/** Opens and scrolls 300 achievements, compared with a static grid of the same pictures. */
export default async function measureAchievements({ browser, webFolder }: SpeedTools) {
  const photos = await servePhotos(browser);
  const world = new World();
  const data = describeAchievements(`${photos.address}/pictures`);
  // Gives the same achievements for any message and repeats its `rid`, by which the client can
  // match answer and request.
  world.socket("/api", ({ rid = null }) => ({ rid, ok: true, data }));
  const bareGrid = readFileSync("e2e/speed/bareAchievements.jsx", "utf8");
  // `$&` inserts the matched text, so the path stays and only gets the server's address in front.
  // A string pattern replaces just the first match.
  const bareFolder = await exportBarePage(bareGrid.replace("/pictures", `${photos.address}$&`));
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  try {
    await app.openPage("LoginPage");
    await logIn(app.page);
    await button(app.page, "Log in").waitFor({ state: "detached" });
    const achievements = { name: "AchievementsPage", sign: "Badge" } as const;
    console.log(`300 achievements ${await compareOpening(app.page, bare.page, achievements)}`);
  } finally {
    await app.close();
    await bare.close();
    photos.close();
  }
}

/**
 * Varies the badges by position: every third is completed, 100 in all, and every seventh is new,
 * 43 in all.
 */
const describeAchievements = (pictures: string): JsonObject =>
  Object.fromEntries(
    Array.from({ length: 300 }, (_, position) => [
      `badge_${position}`,
      {
        completed: position % 3 === 0,
        enabled: true,
        final: 10,
        image_locked_cdn: `${pictures}/${position}`,
        image_unlocked_cdn: `${pictures}/${position}`,
        is_new: position % 7 === 0,
        origin: position % 10,
        position,
        section: "all",
        text_locked: "",
        text_unlocked: "",
        title: `Badge ${position}`,
      },
    ]),
  );
