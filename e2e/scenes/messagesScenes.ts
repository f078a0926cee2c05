/*
 * Shows a player's messages as a list, in a narrow window, opened and with the filter sheet. The
 * scene is one run on one page, so sizes and opened pages are undone before the next step.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { swipe } from "../support/swipe";
import type { Scene } from "./Scene";

export const messagesScenes: Readonly<Record<string, Scene>> = {
  messages: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("MessagesPage");
      await text(page, "Your address is confirmed").waitFor();
      await swipe(text(page, "Your address is confirmed"), -160);
      await take("list");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("narrow");
      // Leaves the narrow window again, so that the remaining pictures aren't taken in it.
      await page.setViewportSize({ width: 390, height: 844 });
      await text(page, "A change to our terms").click();
      await page.waitForTimeout(600);
      await take("details");
      await button(page, "Back").click();
      await button(page, "More filters").click();
      await page.getByRole("radio", { name: "3 days" }).click();
      // The choice of three days is shown in the sheet but not applied.
      await take("filter");
    },
  },
};
