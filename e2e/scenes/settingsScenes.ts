/*
 * Plays the settings pages for guests and for players. The first scene begins without a login to
 * show the guest's list, then logs in and goes on through pages that it opens by name. The other
 * two change usual stakes and language without logging in. A choice is captured before it is saved
 * where both states matter.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const settingsScenes: Readonly<Record<string, Scene>> = {
  settings: {
    async play({ page, openPage, take }) {
      await openPage("SettingsPage");
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // The Deposit button tells of the login and this text tells of the settings list, so both
      // are awaited before the player's view is kept.
      await text(page, "Usual stakes").waitFor();
      await take("player");
      await text(page, "Notifications").click();
      await text(page, "Notifications on this phone").waitFor();
      await take("notifications");
      await openPage("ThemePage");
      await take("theme");
      await openPage("CashoutChangesSettingsPage");
      await text(page, "Accept higher offers").click();
      // The choice is made but not saved here; the take after Save shows the confirmed state.
      await take("cash_out");
      await button(page, "Save").click();
      await text(page, "Your choice for cash-outs is saved").waitFor();
      await take("saved");
    },
  },

  usual_stakes: {
    async play({ page, openPage, take }) {
      await openPage("CouponSettingsPage");
      await take("shown");
      await button(page, "Change the amounts").click();
      // A stake of 0 can't be used, so the form has to object. 12.5 then replaces it in the same
      // field and shows that fractions are accepted.
      await page.getByLabel("Usual stake 2").fill("0");
      await take("impossible");
      await page.getByLabel("Usual stake 2").fill("12.5");
      await take("changed");
    },
  },

  language: {
    async play({ page, openPage, take }) {
      await openPage("LanguagePage");
      await take("english");
      await text(page, "العربية").click();
      // The click alone doesn't prove the change. The scene waits for the page's heading in
      // Arabic, so the take can't catch the English one.
      await text(page, "اللغة").waitFor();
      await take("arabic");
    },
  },
};
