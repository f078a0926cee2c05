/*
 * Walks a browser page through the racing screens and calls take with a name at the states to be
 * kept. The races live in world.sport.racecourse, and the scenes change them there, either before
 * a page opens or while it stands open. In race and race_forecast, a change made while the game's
 * page is open is followed by world.push() before the scene goes on. Texts and buttons are awaited
 * between steps, since the order of the steps decides what take meets.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const racingScenes: Readonly<Record<string, Scene>> = {
  races: {
    async play({ page, world, openPage, take }) {
      const race = world.sport.racecourse.next("horses");
      await openPage("RacingLandingPage");
      await text(page, /^J: /).waitFor();
      // Indexes start at zero, so runners[1] is the second runner. The price goes while the
      // landing page is already showing the race.
      race.takePriceBack(race.runners[1]!);
      await button(page, /^Harbour Light/).click();
      await take("next_off");
      await tab(page, "Today").click();
      await button(page, /^Northern Isles/).click();
      await take("today");
      await tab(page, "Future races").click();
      await button(page, /^Northern Isles/).click();
      await button(page, "Saltmarsh Downs").click();
      await take("future");
      await tab(page, "Greyhounds").click();
      await text(page, "Tallow Lane").waitFor();
      await take("greyhounds");
      // The faults come last, after the greyhounds are on the page. The notice is about prices
      // that are already shown, so a page that had never loaded would have none to call out of
      // date.
      world.faults.add({ kind: "refuse", code: 1, command: "get" });
      world.faults.add({ kind: "break" });
      await text(page, "These prices are out of date.").waitFor();
      await take("outdated");
    },
  },
  race_course: {
    async play({ page, take }) {
      await tab(page, "Sport").click();
      await tab(page, /Horse racing/).click();
      await button(page, /^Northern Isles/).click();
      await button(page, /^Saltmarsh Downs/).click();
      await text(page, "Copper Lane Handicap").waitFor();
      await take("races");
    },
  },
  race: {
    async play({ page, world, openPage, take }) {
      const { racecourse, store } = world.sport;
      const race = racecourse.next("horses");
      // Both changes come before GamePage opens, so the page starts with one runner lacking a
      // price and another withdrawn. Indexes 4 and 2 keep them two different runners.
      race.takePriceBack(race.runners[4]!);
      race.withdraw(race.runners[2]!);
      await openPage("GamePage", { gameId: race.item.id });
      await text(page, /^J: /).waitFor();
      await button(page, /^Harbour Light Odds/).click();
      world.advance(120_000);
      await take("runners");
      await button(page, "Harbour Light SP").click();
      race.tell("Going to post");
      world.push();
      await take("starting_price");
      await tab(page, "Match bets").click();
      await take("match_bets");
      await openPage("GamePage", { gameId: racecourse.next("greyhounds").item.id });
      // Either sign will do: the runner's name or a price such as 2.50. Several prices can match
      // at once, and waitFor throws on a locator with more than one match, hence first().
      await text(page, "Tallow Flash")
        .or(text(page, /\d\.\d\d/))
        .first()
        .waitFor();
      await take("greyhounds");
      const bare = racecourse.next("horses").item;
      // The markets leave the store before the page is opened, so the game itself still exists
      // under its id but has nothing to list.
      for (const market of bare.children.values()) store.remove(market);
      await openPage("GamePage", { gameId: bare.id });
      await text(page, "No runners yet").waitFor();
      await take("no_runners");
      // Links to more than one race can start with this name. last() takes the final one in
      // document order, as a click on several matches would throw.
      await page
        .getByRole("link", { name: /^Northern Isles/ })
        .last()
        .click();
      await take("others_of_the_day");
    },
  },
  race_forecast: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const race = world.sport.racecourse.next("horses");
      // This runner is out before the page opens. The one at index 3 goes later, with the stake
      // already entered, to show the other case.
      race.withdraw(race.runners[2]!);
      await openPage("GamePage", { gameId: race.item.id });
      await tab(page, "Tricast").click();
      await take("empty");
      // A tricast depends on the order, so each runner gets a place of its own: 1st, 2nd and 3rd.
      await button(page, "Harbour Light, 1st").click();
      await button(page, "Quiet Arithmetic, 2nd").click();
      await button(page, "Miss Lantern, 3rd").click();
      await take("tricast");
      await tab(page, "Forecast").click();
      // Any leaves the order open. Three runners make 3 × 2 = 6 ordered pairs for the first two
      // places, so the stake field to look for is that of a combination forecast.
      for (const name of ["Harbour Light", "Quiet Arithmetic", "Miss Lantern"]) {
        await button(page, `${name}, Any`).click();
      }
      await button(page, "Enter stake").click();
      await page.getByLabel("Stake: Combination forecast").fill("2");
      await take("stake");
      // The withdrawal has to come after the stake is filled in, because the scene shows what
      // happens to a bet that is being prepared. The push precedes the wait for the message.
      race.withdraw(race.runners[3]!);
      world.push();
      await text(page, /doesn’t run any more/).waitFor();
      await take("withdrawn");
      race.tell("Off");
      world.push();
      await text(page, "No bets at the moment").waitFor();
      await take("off");
    },
  },
};
