/*
 * Shows the casino highlights to a guest and to a player, then the casino rows of the home tab.
 * Rows further down don't exist until the page is scrolled, so the second scene uses scrollTo to
 * bring them up.
 */
import type { Page } from "playwright-core";
import { tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const casinoHighlightsScenes: Readonly<Record<string, Scene>> = {
  casinoHighlights: {
    async play({ page, openPage, take }) {
      await tab(page, "Casino").click();
      await text(page, "Popular slots").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "Last played").waitFor();
      await tab(page, "Top winners").click();
      await page.getByRole("radio", { name: "Week" }).click();
      // Nothing on the page is waited for after choosing "Week", so a fixed pause gives the
      // winners time to change.
      await page.waitForTimeout(800);
      await take("player");
      await openPage("RecommendedCasinoSlotsScreen");
      await text(page, "Recommended games").waitFor();
      await page.waitForTimeout(500);
      await take("suggested");
    },
  },

  casinoAtHome: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await tab(page, "Home").click();
      // Puts the mouse over the list, because the wheel scrolls whatever is under the pointer.
      await text(page, "Upcoming").hover();
      await scrollTo(page, "Last played");
      await take("last-played");
      await scrollTo(page, "Recommended for you");
      await take("rows");
    },
  },
};

/** Sections further down only render when the player scrolls near them. */
async function scrollTo(page: Page, title: string) {
  // Gives up after 30 steps of 400 pixels, 12,000 in total. If the title still isn't there, the
  // scroll call below waits for it and fails with a timeout.
  for (let step = 0; step < 30 && (await text(page, title).count()) === 0; step++) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(200);
  }
  await text(page, title).scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
}
