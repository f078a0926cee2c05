/*
 * Walks through pages of the account and takes pictures of their states. Each scene logs in, opens
 * a page and waits for a text that belongs to the state before calling `take`, as a picture taken
 * too early would show the page still loading. Settings that the app needs from its start are
 * changed before a restart and the login.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const accountScenes: Readonly<Record<string, Scene>> = {
  friends: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("ReferFriendPage");
      await button(page, "Create my link").waitFor();
      await take("no_link");
      await button(page, "Create my link").click();
      await page.getByRole("alertdialog").getByText("OK").click();
      await text(page, "reference_code=").waitFor();
      await take("link");
      // The size is not set back, so the list of friends is also taken on the narrow screen.
      await page.setViewportSize({ width: 320, height: 568 });
      await take("link_narrow");
      await tab(page, "Friends").click();
      await text(page, "Player 5502817").waitFor();
      await take("friends");
    },
  },
  win_loss: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("WinLossPage");
      await text(page, "Result").waitFor();
      await take("report");
      await text(page, "Change").click();
      await text(page, "Show the result").waitFor();
      await take("filter");
      // Several elements may be called "Close", and the last in the document is taken. The filter
      // has to be gone before the next page opens.
      await page.getByRole("button", { name: "Close" }).last().click();
      await openPage("SessionInfoPage");
      await text(page, "You began with").waitFor();
      await take("session");
    },
  },
  security: {
    async play({ page, world, openPage, take }) {
      // Changed before the restart, so that the app starts with two-factor login on offer.
      world.settings.partner.change({ two_factor_enabled: true });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("SecuritySettingsPage");
      await text(page, "This phone").waitFor();
      await take("page");
      await button(page, /Password/).click();
      await page.getByLabel("Current password").fill("demo");
      // Too short on purpose: pressing the button with it brings up the rules for the picture.
      await page.getByLabel("New password", { exact: true }).fill("short");
      await button(page, "Change password").click();
      await take("rules");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("rules_narrow");
    },
  },
  occupation: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("NatureOfWorkPage");
      await text(page, "What you do").waitFor();
      await take("empty");
      await button(page, /What you do/).click();
      await text(page, "Skilled manual work").click();
      await button(page, /What you earn/).click();
      // The thousands are set off by non-breaking spaces, written as escapes because they look
      // like ordinary ones.
      await text(page, "40\u00a0000 to 60\u00a0000").click();
      // Lets the page come to rest after the choice, so the picture doesn't depend on timing.
      await page.waitForTimeout(500);
      await take("chosen");
      await button(page, "Save").click();
      await text(page, "Thank you.").waitFor();
      await take("saved");
    },
  },
};
