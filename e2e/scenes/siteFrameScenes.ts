/*
 * Plays the parts that a site puts around its pages: the menu with its logo, the statistics, and
 * the banners that depend on the brand. Site settings are followed by a restart, while a brand is
 * switched in the running page.
 */
import { button, tab, text } from "../support/find";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const siteFrameScenes: Readonly<Record<string, Scene>> = {
  site_logo: {
    async play({ page, world, take }) {
      world.settings.site.change({ cms: { logo: { enabled: true } } });
      await restart(page);
      await tab(page, "Home").waitFor();
      await button(page, "Menu").click();
      await text(page, "Statistics").waitFor();
      await take("menu");
      await page.getByRole("group", { name: "Payment methods" }).last().scrollIntoViewIfNeeded();
      await take("menu_end");
      await text(page, "Statistics").click();
      // The statistics are a document of their own inside an iframe. Locators of the page don't
      // look in there, so the text is found through frameLocator.
      await page.frameLocator("iframe").getByText("After 20 games").waitFor();
      await take("statistics");
    },
  },
  duty_banners: {
    async play({ page, openPage, take }) {
      // Home must be there before the brand is set. The optional call does nothing if
      // window.rivolo doesn't exist yet, and the scene would go on with the wrong brand.
      await tab(page, "Home").waitFor();
      await page.evaluate(() => window.rivolo?.setBrand("hespruvio_gr"));
      await openPage("ResultsMatchesPage");
      await text(page, /public register/).waitFor();
      await take("regulator");
      await page.evaluate(() => window.rivolo?.setBrand("pellavo_ci"));
      await openPage("LiveCalendarPage");
      await take("information");
    },
  },
};
