/*
 * Plays two ways of narrowing down the games: the filter sheet and the path through regions and
 * competitions. Both go from a filled list to an empty one, and wait for a price button or a
 * closing sheet before a state is taken.
 */
import { button, tab, text } from "../support/find";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const filterScenes: Readonly<Record<string, Scene>> = {
  sportFilter: {
    isBusy: true,
    async play({ page, world, take }) {
      world.settings.site.change({ features: { dud_cloud: { enabled: true } } });
      await restart(page);
      // Finds a button whose name begins with "X ", as in "X 3.40"; "1X 1.20" doesn't match. Its
      // arrival shows that prices are there.
      await button(page, /^X /).waitFor();
      await take("all");
      await button(page, "Filter").click();
      await page.getByRole("checkbox", { name: "With fast TV" }).click();
      await take("chosen");
      await button(page, "Show games").click();
      // Until the sheet is gone it would still cover the list in the picture.
      await text(page, "Filters").waitFor({ state: "hidden" });
      await take("live");
      await button(page, "Filter").click();
      await page.getByRole("checkbox", { name: "With boosted odds" }).click();
      await button(page, "Show games").click();
      await text(page, "No game passes your filter").waitFor();
      await take("none");
    },
  },

  regions: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await tab(page, "Sport").click();
      await button(page, /^Northern Isles/).click();
      await button(page, /^Coastal League/).click();
      await button(page, /^X /).waitFor();
      await take("competition");
      await page.getByRole("link", { name: /Northern Isles/ }).click();
      await text(page, "Competitions").waitFor();
      await button(page, /^Coastal League/).waitFor();
      await take("neighbours");
      // No sport has this number, so the page has nothing to list.
      await openPage("RegionCompetitionsPage", { sportId: 9999 });
      await text(page, "No games right now").waitFor();
      await take("empty");
    },
  },
};
