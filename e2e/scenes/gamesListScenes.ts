/*
 * Drives the app through its lists of games and takes a named screenshot of each state. One scene
 * walks through filled lists, one forces loading, failure and emptiness by adding and clearing
 * faults in the sandbox world, and one shows the highlights to a guest. Before most pictures a
 * scene waits for a text or button that belongs to the wanted state, because opening a page
 * doesn't mean that its data has arrived.
 */
import { button, tab, text } from "../support/find";
import type { Scene } from "./Scene";

const place = { place: "menu" };

/** Pages opened from sections of the home page, by the screenshot's name. */
const lists = {
  popularBets: "PopularBetsPage",
  recommended: "RecommendedMatchesPage",
  boosted: "BoostedOddsPage",
  builder: "DudBuilderGamesPage",
  today: "TodayGamesPage",
} as const;

export const gamesListScenes: Readonly<Record<string, Scene>> = {
  gamesLists: {
    isBusy: true,
    async play({ page, openPage, take }) {
      for (const [name, list] of Object.entries(lists)) {
        await openPage(list, place);
        // Fits a button whose name ends in a price, such as 3.40, so the picture waits until a
        // game with odds is there.
        await button(page, /\d\.\d\d$/).waitFor();
        await take(name);
        await button(page, "Back").click();
      }
      await openPage("OlympicsGamesPage");
      await button(page, /\d\.\d\d$/).waitFor();
      await take("olympics");
    },
  },

  gamesListStates: {
    async play({ page, world, openPage, take }) {
      // A dropped request gets no answer, which holds the loading state still for the picture.
      world.faults.add({ kind: "drop", command: "get" });
      await openPage("OlympicsGamesPage");
      await text(page, "Olympics").waitFor();
      await take("loading");
      // The drop has to go before the refusal comes, or the next page would hang in loading and
      // not fail.
      world.faults.clear();
      await button(page, "Back").click();
      world.faults.add({ kind: "refuse", command: "get" });
      await openPage("DudBuilderGamesPage", place);
      await text(page, /didn't load/).waitFor();
      await take("failed");
      world.faults.clear();
      await button(page, "Back").click();
      await openPage("GamesListPage", { ...place, gameIds: [1], title: "Selected games" });
      await text(page, "No games right now").waitFor();
      await take("empty");
    },
  },

  highlights: {
    isBusy: true,
    async play({ page, take }) {
      // The great height brings sections far down the page into one picture.
      await page.setViewportSize({ width: 390, height: 2600 });
      await tab(page, "Sport").click();
      await page.getByRole("radio", { name: "Highlights" }).click();
      await text(page, "Popular bets").waitFor();
      await take("guest");
    },
  },
};
