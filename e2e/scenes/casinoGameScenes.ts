/*
 * Opens a casino game and shows it running, loading, failing, gone and interrupted by a reality
 * check. Faults and player changes are made before the step they affect, and texts inside the
 * game's iframe tell when it has started.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

/**
 * Shared by the four scenes that open an existing game; the scene for a game that is gone passes a
 * catalogId instead.
 */
const game = {
  gameId: "401001",
  title: "Copper Comet",
  mode: "real",
  cover: { image: "/pictures/casino/1001", providerTitle: "Nordlume" },
} as const;

export const casinoGameScenes: Readonly<Record<string, Scene>> = {
  casinoGame: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("CasinoGamePage", game);
      const frame = page.frameLocator("iframe");
      await frame.getByText("Your money").waitFor();
      await take("real");
      // Swaps to a window wider than it is high, 844 by 390, as if the phone were turned while the
      // game runs.
      await page.setViewportSize({ width: 844, height: 390 });
      await take("turned");
    },
  },
  casinoGameLoading: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      // Without the profile, a game can't start yet.
      world.faults.add({ kind: "delay", way: "out", ms: 60_000, command: "get" });
      // The delay of 60,000 ms, one minute, must be in place before this login, or the game could
      // start before the picture.
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("CasinoGamePage", game);
      await text(page, "Nordlume").waitFor();
      await take("loading");
    },
  },
  casinoGameFailed: {
    async play({ page, world, openPage, take }) {
      world.faults.add({ kind: "break", path: "/LaunchGame" });
      await openPage("CasinoGamePage", game);
      await text(page, "The game did not open").waitFor();
      await take("error");
    },
  },
  casinoGameGone: {
    async play({ page, openPage, take }) {
      await openPage("CasinoGamePage", { catalogId: "5", place: "deeplink" });
      await text(page, "This game is gone").waitFor();
      await take("gone");
    },
  },
  casinoRealityCheck: {
    async play({ page, world, openPage, take }) {
      // Changed before the login, so the player starts with it. Without a player "demo", this line
      // throws.
      world.players.get("demo")!.change({ active_time_in_casino: 2 });
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").waitFor();
      await openPage("CasinoGamePage", game);
      // Waits for the game first, so that the picture has the notice together with a started game.
      await page.frameLocator("iframe").getByText("Your money").waitFor();
      await text(page, "Time for a look").waitFor();
      await take("due");
    },
  },
};
