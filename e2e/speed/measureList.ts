import { readFileSync } from "node:fs";
import { World } from "../../sandbox/World";
import { exportBarePage } from "../../scripts/app/exportWebApp";
import { button } from "../support/find";
import { logIn } from "../support/logIn";
import { openApp } from "../support/openApp";
import { compareOpening, type LongPage } from "./compareOpening";
import type { SpeedTools } from "./SpeedTools";

interface PlayersList extends LongPage {
  /** "1,000 messages" */
  readonly what: string;
  readonly username: string;
  /** The script of a page whose rows look the same and do nothing. A tap opens it, "Back" closes it. */
  readonly bareScript: string;
  /** Gives the player what is to be listed. */
  readonly fill?: (world: World) => void;
}

/** A player opens and scrolls a long list of their own, next to one whose rows do nothing. */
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
