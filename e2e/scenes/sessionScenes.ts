/*
 * Plays the settings by which players limit their own time, and the moment when that time is over.
 * The scenes start with begin, which logs in and waits until the player's account is there. Then
 * they open a settings page, choose a value, save it and wait for the words that confirm it.
 * Changes to the player in world come before begin, so that the login already meets them.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene, Stage } from "./Scene";

/**
 * Logs in and returns only when the Deposit button is there, so callers can open a player's page
 * right away. Without a username, logIn gets undefined.
 */
const begin = async ({ page, openPage }: Stage, username?: string) => {
  await openPage("LoginPage");
  await logIn(page, username);
  await button(page, "Deposit").waitFor();
};

const small = { width: 320, height: 640 };

export const sessionScenes: Readonly<Record<string, Scene>> = {
  timeLimits: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await begin(stage, "demo-limits");
      await openPage("LimitsPage");
      await tab(page, "Time").click();
      await text(page, "Remaining 1 h").waitFor();
      await take("in_force");
      // 8 is below the least that the page allows and brings up the message. 30, filled in further
      // down, passes, so the two values belong on either side of that limit.
      await page.getByLabel("Monthly").filter({ visible: true }).fill("8");
      await text(page, "Not less than").waitFor();
      await page.setViewportSize(small);
      await take("too_little");
      await page.getByLabel("Monthly").filter({ visible: true }).fill("30");
      await button(page, "Set these limits").click();
      await text(page, "Your limits are set").waitFor();
      await take("set");
    },
  },

  realityCheckSettings: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      // The value counts seconds: 1800 / 60 gives the 30 minutes that the page is expected to
      // show.
      world.players.get("demo")!.change({ active_time_in_casino: 1800 });
      await begin(stage);
      await openPage("RealityCheckPage");
      await text(page, "30 minutes").waitFor();
      await take("in_force");
      await text(page, "2 hours").click();
      await button(page, "Save").click();
      await text(page, "Remind you this often?").waitFor();
      await take("asked");
      // The search is kept to the dialog, because the page's own Save button has the same name.
      await page.getByRole("alertdialog").getByRole("button", { name: "Save" }).click();
      await text(page, "We'll remind you").waitFor();
      await page.setViewportSize(small);
      await take("saved");
    },
  },

  sessionLength: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await begin(stage);
      await openPage("SessionDurationPage");
      await text(page, "1 hour").click();
      await take("chosen");
      await button(page, "Save").click();
      await page.getByRole("alertdialog").getByRole("button", { name: "Save" }).click();
      await text(page, "Your session length is set").waitFor();
      await take("saved");
      await button(page, "OK").click();
      // The page's clock jumps by the full hour that was chosen above, so a session of 60 minutes
      // is used up without waiting.
      await page.clock.fastForward("01:00:00");
      await text(page, "Your 60 minutes are over").waitFor();
      await page.setViewportSize(small);
      await take("over");
    },
  },
};
