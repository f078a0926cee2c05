import { readFileSync } from "node:fs";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { button } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { compareOpening, type LongPage } from "./compareOpening";
import type { SpeedTools } from "./SpeedTools";

interface PlayersList extends LongPage {
  /** The content of the list, such as "1,000 messages". */
  readonly what: string;
  readonly username: string;
  /**
   * Script of the baseline: a page with static rows that look the same. A tap opens the list, "Back"
   * closes it.
   */
  readonly bareScript: string;
  /** Gives the player the items to list. */
  readonly fill?: (world: World) => void;
}

/** Opens and scrolls a long list of the player's own data, compared with static rows. */
export async function measureList({ browser, webFolder }: SpeedTools, list: PlayersList) {
  const bareFolder = await exportBarePage(readFileSync(list.bareScript, "utf8"));
  const world = new World();
  list.fill?.(world);
  const bare = await openApp(browser, bareFolder, { world: new World(), isRelease: true });
  const app = await openApp(browser, webFolder, { world, isRelease: true });
  try {
    await app.openPage("LoginPage");
    await logIn(app.page, list.username);
    await button(app.page, "Log in").waitFor({ state: "detached" });
    console.log(`${list.what} ${await compareOpening(app.page, bare.page, list)}`);
  } finally {
    await app.close();
    await bare.close();
  }
}
