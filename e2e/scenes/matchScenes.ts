/*
 * Opens a live game that has an animation and hints, both shown in iframes, and follows what
 * happens when betting on it is paused. A second scene makes the animation fail to load. Both get
 * their game from `findWellKnown`, so that they don't depend on a fixed id.
 */
import { isWellKnown } from "../../sandbox/features/insights";
import type { World } from "../../sandbox/World";
import { button, text } from "../support/find";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

/** Finds a live game with an animation and hints. */
function findWellKnown(world: World) {
  const game = [...world.sport.games].find(({ isLive, item }) => isLive && isWellKnown(item.id));
  // Stops with a clear message, where the scene would otherwise run into a timeout while waiting
  // for the frames.
  if (!game) throw new Error("No live game has a picture");
  return game;
}

export const matchScenes: Readonly<Record<string, Scene>> = {
  match_picture: {
    async play({ page, world, openPage, take }) {
      const game = findWellKnown(world);
      await openPage("GamePage", { gameId: game.item.id });
      // The frames are told apart by position alone: the picture is the first in the page and the
      // hints are the second.
      const [picture, hints] = [0, 1].map((place) => page.frameLocator("iframe").nth(place));
      await picture?.getByText("Attack").waitFor();
      await hints?.getByRole("button").first().click();
      await button(page, /Betslip/).waitFor();
      await take("hint_picked");
      game.suspend();
      // Follows the suspension so that the open page hears of it without the clock being moved.
      world.push();
      await text(page, "Bets are paused").waitFor();
      // The second hint, as the first is already in the betslip.
      await hints?.getByRole("button").nth(1).click();
      await text(page, "This bet is closed right now").waitFor();
      await take("hint_closed");
    },
  },
  match_picture_failed: {
    async play({ page, world, openPage, take }) {
      const { item } = findWellKnown(world);
      // The ending `.invalid` is reserved and belongs to no real host, so loading fails without
      // depending on any server.
      const nowhere = "http://nowhere.invalid";
      const url = { android: nowhere, ios: nowhere };
      world.settings.site.change({
        features: {
          animation: { animation_widget: { enabled: false }, animation_visualization: { url } },
        },
      });
      await restart(page);
      await openPage("GamePage", { gameId: item.id });
      await text(page, "The picture of this game didn't load").waitFor();
      await take("error");
    },
  },
};
