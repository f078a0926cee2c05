/*
 * Visits the slots, all games and the live casino, and picks one game on the way, waiting for a
 * known entry of each list.
 */
import { buttonOf, tab } from "../support/find";
import type { Scene } from "./Scene";

export const casinoLobbyScenes: Readonly<Record<string, Scene>> = {
  casinoLobby: {
    async play({ page, take }) {
      await tab(page, "Casino").click();
      // Takes the first match, since Playwright refuses to wait on a locator with several.
      await page.getByText("Copper Comet").first().waitFor();
      await take("slots");
      await tab(page, "All").click();
      await page.getByText("0.1-50 €").first().waitFor();
      await take("all");
      await buttonOf(page, "Copper Comet").click();
      await take("chosen");
      await tab(page, "Live casino").click();
      await page.getByText("Roulette English 1").first().waitFor();
      await take("live");
    },
  },
};
