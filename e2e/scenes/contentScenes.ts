/*
 * Shows the home tab to a guest, to the player "demo-empty" and in Arabic, waiting for a different
 * button each time. The language is changed while the player is logged in.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const contentScenes: Readonly<Record<string, Scene>> = {
  content: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await tab(page, "Home").click();
      await button(page, /^X /).first().waitFor();
      await button(page, "Come aboard").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await button(page, "Bring a friend").waitFor();
      await take("unverified");
      await changeLanguage(page, "ar_AE");
      // The translated label tells that the new language has arrived, so the picture can't show
      // the old texts.
      await button(page, "ادعُ صديقًا").waitFor();
      await take("arabic");
    },
  },
};
