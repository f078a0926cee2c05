/*
 * Shows the home page to a guest, to a player and without a connection, and also one open story.
 * The first scene scrolls to the end as a guest, logs in and returns to the top.
 */
import { button, tab, text } from "../support/find";
import { goOffline } from "../support/goOffline";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const homeScenes: Readonly<Record<string, Scene>> = {
  home: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await tab(page, "Home").click();
      await button(page, /^X /).waitFor();
      await take("guest");
      // Wheel events go to whatever lies under the pointer, so the pointer is first put over the
      // list.
      await text(page, "Upcoming").hover();
      // Sections further down only render when the player scrolls near them.
      for (let screen = 0; screen < 6; screen++) {
        // Six rounds of 800 pixels scroll up to 4800. The pause gives each newly reached section
        // time to render.
        await page.mouse.wheel(0, 800);
        await page.waitForTimeout(300);
      }
      await text(page, "Tallypay").waitFor();
      await take("end");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // More than the 4800 pixels scrolled before, so the page surely ends at its top.
      await page.mouse.wheel(0, -9000);
      await take("player");
      await openPage("UpcomingEventsPage");
      await button(page, /^X /).waitFor();
      await take("upcoming");
    },
  },

  stories: {
    async play({ page, take }) {
      await tab(page, "Home").click();
      await button(page, "Cup final").click();
      await button(page, "Next story").waitFor();
      // The picture fades in.
      await page.waitForTimeout(1000);
      await take("first");
    },
  },

  homeOffline: {
    async play(stage) {
      const { page, take } = stage;
      await tab(page, "Home").click();
      // Waits for the story while there is still a connection. After the reload the same button
      // has to appear offline.
      await button(page, "Cup final").waitFor();
      await goOffline(stage);
      await page.reload();
      await tab(page, "Home").click();
      await button(page, "Cup final").waitFor();
      // No overlay may open meanwhile.
      await page.waitForTimeout(3000);
      await take("start");
    },
  },
};
