/*
 * Plays one search for sport and casino in a single visit: suggestions, matches, no matches, and
 * suggestions again. The same field is used throughout, so the text typed earlier decides what the
 * tabs hold.
 */
import { button, text } from "../support/find";
import type { Scene } from "./Scene";

export const searchScenes: Readonly<Record<string, Scene>> = {
  sportSearch: {
    isBusy: true,
    async play({ page, openPage, take }) {
      // The locator is made before the page is open, which works because it is looked up only when
      // used.
      const field = page.getByRole("textbox", { name: "Search" }).filter({ visible: true }).last();
      await openPage("SearchPage", { section: "sport" });
      await text(page, "Popular games").waitFor();
      await take("suggestions");
      await field.fill("port");
      await text(page, /^Sport \(\d+\)$/).waitFor();
      await take("found");
      await page
        .getByRole("tab", { name: /^Casino/ })
        .filter({ visible: true })
        .last()
        .click();
      await take("casinoHalf");
      await page
        .getByRole("tab", { name: /^Sport/ })
        .filter({ visible: true })
        .last()
        .click();
      await field.fill("zzz");
      await text(page, "No games found").waitFor();
      await take("nothing");
      await button(page, "Clear").click();
      // No take follows. The wait only makes sure that clearing the field brings the suggestions
      // back.
      await text(page, "Popular competitions").waitFor();
    },
  },
};
