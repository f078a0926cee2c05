/*
 * Plays the weekly playing hours from a failed load to an account that closes itself. It is one
 * long run in which each part builds on the one before: Saturday's From is chosen first, its Until
 * later, and the saved hours are changed again at the end. The picker is moved by clicks and by
 * arrow keys, and saving goes through a question and a password.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const scheduleScenes: Readonly<Record<string, Scene>> = {
  weekly_schedule: {
    async play({ page, openPage, take, world }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // The refusal is limited by its frames value of 1, and the scene relies on that: Try again
      // has to get through.
      world.faults.add({
        kind: "refuse",
        command: "get_client_self_exclusion_schedules",
        frames: 1,
      });
      await openPage("AvailabilityPeriodPage");
      await text(page, "Your hours could not be loaded").waitFor();
      await take("not_loaded");
      await button(page, "Try again").click();
      await button(page, "Saturday, From").click();
      await text(page, "Saturday, from").waitFor();
      await text(page, "02").click();
      await page.waitForTimeout(600);
      await take("time_picker");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("time_picker_narrow");
      await button(page, "Choose").click();
      // Only From is set at this point. Saving half a day's hours is turned down with a request
      // for the other time.
      await button(page, "Save").click();
      await text(page, "Choose a time").waitFor();
      await take("narrow");
      await page.setViewportSize({ width: 390, height: 844 });
      await take("incomplete");
      await button(page, "Saturday, Until").click();
      // ArrowUp goes back one hour. A single press from midnight gives the 23:00 that the button's
      // label shows later.
      await page.getByRole("slider", { name: "Hour" }).press("ArrowUp");
      await page.waitForTimeout(600);
      await take("until");
      await button(page, "Choose").click();
      await button(page, "Save").click();
      await text(page, "Save these hours?").waitFor();
      await take("asked");
      // Both saves need the same two answers, so they share this helper. The button is looked for
      // inside the dialog because the page behind it has a Save button too.
      const confirm = async () => {
        await page.getByRole("alertdialog").getByRole("button", { name: "Save" }).click();
        await page.getByLabel("Password", { exact: true }).fill("demo");
        await button(page, "Confirm").click();
      };
      await confirm();
      await text(page, "Your playing hours are saved.").waitFor();
      await take("saved");

      // It's evening by the sandbox's clock, so the new schedule closes the account at once.
      await button(page, "Saturday, Until, 23:00").click();
      const hours = page.getByRole("slider", { name: "Hour" });
      // Counts from 23 down to 9, which makes 15 presses and leaves the picker at 08. Together
      // with the start chosen earlier, the hours now run from 02 to 08.
      for (let hour = 23; hour > 8; hour--) await hours.press("ArrowUp");
      await button(page, "Choose").click();
      await button(page, "Save").click();
      await confirm();
      await text(page, "You locked your account").waitFor();
      await take("closed");
    },
  },
};
