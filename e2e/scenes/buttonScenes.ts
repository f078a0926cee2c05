/*
 * Goes through the home tab, the sport highlights, the menu, the games page and an embedded
 * product in one run, without logging in. The last picture needs a fresh start with a changed site
 * setting.
 */
import { button, tab, text } from "../support/find";
import type { Scene } from "./Scene";

export const buttonScenes: Readonly<Record<string, Scene>> = {
  buttons: {
    async play({ page, world, openPage, take }) {
      await tab(page, "Home").click();
      await button(page, /Racing/).waitFor();
      await button(page, /Racing/).scrollIntoViewIfNeeded();
      await take("home");
      await tab(page, "Sport").click();
      await page.getByRole("radio", { name: "Highlights" }).filter({ visible: true }).click();
      await button(page, /Multiples of the day/).waitFor();
      await take("sport");
      await button(page, "Menu").click();
      await button(page, "E-sports").waitFor();
      await take("drawer");
      await openPage("GamesPage");
      await button(page, "Poker").waitFor();
      await take("games");
      await button(page, "Skyline").click();
      // Looks inside the last iframe, as the text belongs to the embedded document and can't be
      // found on the page itself.
      await page.frameLocator("iframe").last().getByText("What the app has told").waitFor();
      await take("partner_product");
      // The setting and the emptied local storage must both come before the reload, so that the
      // app starts with them.
      world.settings.site.change({ jackpot: { enabled: true } });
      await page.evaluate(() => localStorage.clear());
      await page.reload();
      await tab(page, "Home").click();
      await text(page, "We care").waitFor();
      await take("we_care");
    },
  },
};
