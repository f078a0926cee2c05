/*
 * Shows live streams, the chat of a game and the swipe cards. The first two scenes prepare the
 * sandbox `world` before they open the game's page, while `swipe` uses the page alone. Waiting for
 * a button or text after a click keeps a picture from being taken before the app has reacted.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const watchScenes: Readonly<Record<string, Scene>> = {
  watch: {
    async play({ page, world, openPage, take }) {
      const game = world.sport.find(1, "live");
      world.sport.store.change(game.item, { video_provider: 1 });
      world.push();
      await openPage("GamePage", { gameId: game.item.id });
      await button(page, "Watch").waitFor();
      await take("offered");
      await button(page, "Watch").click();
      await button(page, "Stop the stream").waitFor();
      // The player's controls are in a frame of their own, which page-wide searches don't enter.
      // The app's stop button alone doesn't tell that the frame has loaded.
      await page.frameLocator("iframe").getByLabel("Sound").waitFor();
      await take("game");
      await button(page, "Back").click();
      await button(page, "Back to the game").waitFor();
      await page.frameLocator("iframe").locator("canvas").waitFor();
      // Matches a button whose label ends in 9.10, so other text may stand before the price. The
      // backslash keeps the dot from matching any character.
      await button(page, /9\.10$/).click();
      await take("small");
      await button(page, "Stop the stream").click();
      // Nobody has logged in during this scene, so a race offers "Log in" where the football game
      // above played its stream.
      await openPage("GamePage", { gameId: world.sport.racecourse.next("horses").item.id });
      await button(page, "Watch").click();
      await button(page, "Log in").waitFor();
      await take("race_for_players");
    },
  },

  game_chat: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ features: { event_chat: { enabled: true } } });
      // The chat is switched on in the site's settings first, and the restarted app then begins
      // with them.
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await openPage("GamePage", { gameId: world.sport.find(1, "live").item.id });
      await button(page, "Tell me when it is over").click();
      await text(page, "The bell is on").waitFor();
      await take("bell");
      await button(page, "Chat").click();
      await page.frameLocator("iframe").getByLabel("Message").waitFor();
      await take("open");
    },
  },

  swipe: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await openPage("SwipeCardsPage", { place: "menu" });
      await button(page, "Add").waitFor();
      await take("first");
      await button(page, "Add").click();
      await text(page, /Betslip/).waitFor();
      await button(page, "Skip").click();
      await page.setViewportSize({ width: 320, height: 568 });
      await take("small_screen");
    },
  },
};
