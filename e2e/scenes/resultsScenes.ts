/*
 * Plays the results pages, from the list of regions down to a single game, and the states in which
 * there is no list. In the first scene each click opens the next level, so a step can't be left
 * out without losing those after it. The second scene puts faults on the command that fetches the
 * games, before the page opens and asks for them.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import type { Scene } from "./Scene";

export const resultsScenes: Readonly<Record<string, Scene>> = {
  results: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await openPage("ResultsMatchesPage");
      await button(page, /^Northern Isles/).waitFor();
      await take("live");
      await tab(page, "Finished").click();
      await button(page, /^More filters/).click();
      await button(page, /^Days/).click();
      // The two days become the ends of a period, which the button pressed next shows as
      // 12.03.2026 - 13.03.2026.
      for (const day of ["Thursday, 12 Mar 2026", "Friday, 13 Mar 2026"]) {
        await button(page, day).click();
      }
      await button(page, /12\.03\.2026 - 13\.03\.2026/).click();
      await button(page, "Show results").waitFor();
      await take("filter");
      await button(page, "Show results").click();
      await text(page, "12.03 – 13.03").waitFor();
      await button(page, /^Northern Isles/).click();
      await take("regions");
      await button(page, /^Coastal League/).click();
      // This matches two scores in brackets, such as (1:0, 2:1), with one digit on each side. The
      // game can so be found without knowing its teams.
      await button(page, /\(\d:\d, \d:\d\)/).waitFor();
      await take("games");
      await button(page, /\(\d:\d, \d:\d\)/).click();
      await text(page, "Match result").waitFor();
      await take("game");
      await page.setViewportSize({ width: 320, height: 568 });
      // The language is switched on the narrow screen, so the take shows right-to-left text where
      // there is least room.
      await changeLanguage(page, "ar_AE");
      await text(page, "Match result").waitFor();
      await take("small");
      await openPage("ResultsMatchesPage");
      await take("smallList");
    },
  },

  resultsStates: {
    async play({ page, world, openPage, take }) {
      // A dropped request gets no answer, which holds the page in its loading state. A refused
      // one, as below, gets an answer and leads to the error text.
      world.faults.add({ kind: "drop", command: "get_result_games" });
      await openPage("ResultsMatchesPage");
      await take("loading");
      // The first fault is taken away before the second is added, as both concern the same
      // command.
      world.faults.clear();
      await button(page, "Back").click();
      world.faults.add({ kind: "refuse", command: "get_result_games" });
      await openPage("ResultsMatchesPage");
      await text(page, "The results didn't load").waitFor();
      await take("failed");
    },
  },
};
