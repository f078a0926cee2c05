import { button } from "../support/find";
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
      await page.frameLocator("iframe").getByLabel("Sound").waitFor();
      await take("game");
      await button(page, "Back").click();
      await button(page, "Back to the game").waitFor();
      await page.frameLocator("iframe").locator("canvas").waitFor();
      await take("small");
    },
  },
};
