/*
 * Walks a browser through the games lists, a competition page and a game page, taking a named
 * picture at each stop. The first two scenes show ordinary browsing; the other three show the same
 * four views while loading, after failures and with no games. Game data is changed through
 * world.sport and sent on with world.push(), while world.faults makes requests go wrong. Where a
 * text or button tells that a view is ready, it is waited for before the picture.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const browseScenes: Readonly<Record<string, Scene>> = {
  live: {
    isBusy: true,
    async play({ page, world, openPage, take }) {
      // Skips the first live game of sport 1 and keeps the next two. With fewer than three such
      // games, the missing ones are undefined and the optional calls below do nothing, so the
      // pictures would lack the changes without any error.
      const [, second, third] = [...world.sport.games].filter(
        ({ isLive, sport }) => isLive && sport.id === 1,
      );
      await button(page, /^X /).waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await button(page, /^X /).click();
      second?.setPrices("P1XP2", 9.4, 4.9, 1.32);
      world.push();
      await take("player");
      // Both changes go out with one push, so a single picture covers a suspended game as well as
      // very short and very long prices, from 1.01 to 1001.
      second?.suspend();
      third?.setPrices("P1XP2", 1.01, 500, 1001);
      world.push();
      await take("locked");
      await button(page, /^Market /).click();
      await text(page, "Handicap").waitFor();
      await take("markets");
      await text(page, "Totals").click();
      await button(page, /^Over/).waitFor();
      await take("totals");
      await tab(page, /Tennis/).click();
      await text(page, "Lanternport Open").waitFor();
      await take("tennis");
      await button(page, "Competitions").click();
      await take("folded");
    },
  },

  upcoming: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await tab(page, "Sport").click();
      await button(page, /^Northern Isles/).waitFor();
      await take("regions");
      await button(page, /^Northern Isles/).click();
      await button(page, /^Coastal League/).waitFor();
      await take("competitions");
      await button(page, /^Coastal League/).click();
      await button(page, /^X /).waitFor();
      await take("games");
      await openPage("ESportPage");
      await button(page, /^1 /).waitFor();
      await take("esports");
    },
  },

  loading: {
    async play({ page, world, openPage, take }) {
      // The id comes from the world and not from the page, so it is known even though the page
      // gets no games in this scene.
      const { id } = world.sport.find(1, "live").item;
      // Has to be added before the reload, or the fresh page could get its games. From here on,
      // the scene waits for tabs at most, since waiting for a game would time out.
      world.faults.add({ kind: "drop", command: "get" });
      await page.reload();
      await tab(page, "Live").waitFor();
      await take("live");
      await tab(page, "Sport").click();
      await take("upcoming");
      await openPage("CompetitionPage", { competitionId: 1, sportName: "Football" });
      await take("competition");
      await openPage("GamePage", { gameId: id });
      await take("game");
    },
  },

  failed: {
    async play({ page, world, openPage, take }) {
      const { id } = world.sport.find(1, "live").item;
      // Games must be on the page before the faults start. A list that already has games turns
      // "out of date", while the reload further down starts with nothing and ends in "The games
      // didn't load".
      await button(page, /^X /).waitFor();
      world.faults.add({ kind: "refuse", command: "get" });
      world.faults.add({ kind: "break" });
      await text(page, /out of date/).waitFor();
      await take("outdated");
      await page.reload();
      await text(page, "The games didn't load").waitFor();
      await take("live");
      await tab(page, "Sport").click();
      await text(page, "The games didn't load").waitFor();
      await take("upcoming");
      await openPage("CompetitionPage", { competitionId: 1, sportName: "Football" });
      await take("competition");
      await openPage("GamePage", { gameId: id });
      await text(page, "The game didn't load").waitFor();
      await take("game");
    },
  },

  empty: {
    async play({ page, world, openPage, take }) {
      const { store } = world.sport;
      // Copies the roots into an array first, so that removing them can't disturb the loop.
      for (const sport of [...store.roots.values()]) store.remove(sport);
      world.push();
      await text(page, "No games right now").waitFor();
      await take("live");
      await tab(page, "Sport").click();
      await text(page, "No games right now").waitFor();
      await take("upcoming");
      await openPage("CompetitionPage", { competitionId: 1, sportName: "Football" });
      await text(page, "New games of this competition").waitFor();
      await take("competition");
      await openPage("GamePage", { gameId: 1 });
      await text(page, "This event is over").waitFor();
      await take("game");
    },
  },
};
