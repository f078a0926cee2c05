/*
 * Adds a scene for the home page's sections to the scenes for lists of games. The world's settings
 * decide which sections appear and in what order, so they are changed before the restart. The
 * scene looks at the page as a guest, then as a player who marks a favourite.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import { gamesListScenes } from "./gamesListScenes";
import type { Scene } from "./Scene";

const sections = [
  "recommended_matches",
  "popular_matches",
  "national_events",
  "boosted_bets",
  "favorite_sports",
  "sportbook_events",
];

export const featuredScenes: Readonly<Record<string, Scene>> = {
  ...gamesListScenes,

  featured: {
    isBusy: true,
    async play({ page, world, openPage, take }) {
      world.settings.site.change({
        order: { top: sections },
        features: {
          national_events: { enabled: true },
          sports_book_last_winners: { enabled: true },
        },
      });
      await restart(page);
      // A very high window brings many sections into one picture without scrolling.
      await page.setViewportSize({ width: 390, height: 2200 });
      await tab(page, "Home").click();
      await text(page, "Recommended").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // The login moves the sections: a click that is under way gets lost.
      await page.waitForTimeout(500);
      await button(page, "Favourite").click();
      // The section is only added while its page is hidden, so that nothing visible moves.
      await tab(page, "Live").click();
      await tab(page, "Home").click();
      await text(page, "Favourite games").waitFor();
      await take("player");
      // Picks the first closed entry with an amount in euros. Once clicked it is open and no
      // longer matches, so this locator can't be used again for the same entry.
      await page.getByRole("button", { name: /€/, expanded: false }).first().click();
      await text(page, "Match result").last().waitFor();
      await take("winner");
    },
  },
};
