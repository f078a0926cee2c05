/*
 * Goes through a game's page while live, in the search for markets, with bets paused and before
 * its start. The game objects come from the world, so the scene can change the very game that the
 * page shows.
 */
import { button, text } from "../support/find";
import type { Scene } from "./Scene";

const longName = "Arctic Fjordmen of Upper Saltmarsh and Lower Kestrelmere Athletic";

export const gameScenes: Readonly<Record<string, Scene>> = {
  game: {
    async play({ page, world, openPage, take }) {
      const game = world.sport.find(1, "live");
      // Looks up a game by sport and phase and opens its page.
      const open = (sport: number, when: "live" | "coming") =>
        openPage("GamePage", { gameId: world.sport.find(sport, when).item.id });
      await open(1, "live");
      await button(page, /^Draw/).click();
      await take("live");
      await button(page, "Search markets").click();
      const search = page.getByRole("textbox", { name: "Search" });
      await search.fill("total");
      await text(page, /found$/).waitFor();
      await take("search");
      await search.fill("no such market");
      await text(page, "No market has this name").waitFor();
      await take("nothing_found");
      await button(page, "Close search").click();
      await button(page, "Scoreboard").click();
      await take("one_line");
      await button(page, "Scoreboard").click();
      game.suspend();
      // The pause and the long names are made in the world and reach the open page with a single
      // push, so one picture shows both.
      world.sport.store.change(game.item, { team1_name: longName, team2_name: longName });
      world.push();
      await text(page, "Bets are paused").waitFor();
      await take("suspended_and_long");
      for (const [sport, name] of [
        [3, "basketball"],
        [4, "tennis"],
      ] as const) {
        await open(sport, "live");
        // These sports are met by their "Over" button, where football used "Draw".
        await button(page, /^Over/).click();
        await take(name);
      }
      await open(1, "coming");
      await take("upcoming");
    },
  },
};
