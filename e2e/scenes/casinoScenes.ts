import type { Scene } from "./Scene";

export const casinoScenes: Readonly<Record<string, Scene>> = {
  slots: {
    async play({ page, openPage, take }) {
      await openPage("SlotsPage");
      await page.getByText("Copper Comet").click();
      await take("games");
    },
  },
};
