import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const homeScenes: Readonly<Record<string, Scene>> = {
  home: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await tab(page, "Home").click();
      await text(page, "Upcoming").waitFor();
      await button(page, /^X /).first().waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await take("player");
    },
  },
};
