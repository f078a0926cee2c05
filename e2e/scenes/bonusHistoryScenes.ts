/*
 * Plays the bonus history by kind, filter and width, then its empty and failed states and its
 * filter in Arabic. The later states come from changes to the world behind the open page, each
 * made visible by switching between "Sport" and "Casino".
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const bonusHistoryScenes: Readonly<Record<string, Scene>> = {
  bonus_history: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-bonus");
      await openPage("BonusHistoryPage");
      await text(page, "Bonus balance").waitFor();
      await take("sport");
      await page.getByRole("radio", { name: "Casino" }).click();
      await text(page, "Tin Orchard").waitFor();
      await take("casino");
      await button(page, /^More filters/).click();
      await page.getByRole("radio", { name: "7 days" }).click();
      await take("filter");
      await button(page, "Show history").click();
      await text(page, "Last 7 days").waitFor();
      await take("week");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("narrow");
      await page.setViewportSize({ width: 390, height: 844 });
      const { bonuses } = world.players.get("demo-bonus")!;
      // Empties the player's own array in place; assigning a new one to a local variable would
      // leave the world unchanged. The switch to "Sport" then loads a history with nothing in it.
      bonuses.changes.splice(0, bonuses.changes.length);
      await page.getByRole("radio", { name: "Sport" }).click();
      await text(page, "Nothing in this time").waitFor();
      await take("empty");
      // Added after "empty" is pictured, so that it hits the request for "Casino".
      world.faults.add({ kind: "refuse", command: "get_client_bonus_balance_history" });
      await page.getByRole("radio", { name: "Casino" }).click();
      await text(page, "Your bonus history didn't load").waitFor();
      await take("failed");
      await changeLanguage(page, "ar_AE");
      await button(page, /^المزيد/).click();
      await take("arabic-filter");
    },
  },
};
