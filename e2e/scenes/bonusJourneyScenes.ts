/*
 * Plays the bonus journey with steps, without steps and in Arabic, then its failure and the state
 * without any journey. The two scenes use different accounts, as the first has journeys and the
 * second has none.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const bonusJourneyScenes: Readonly<Record<string, Scene>> = {
  bonus_journey: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("BonusJourneyPage");
      await text(page, "Settle in").waitFor();
      await take("steps");
      await tab(page, "Journey 2").click();
      await text(page, "There are no steps yet").waitFor();
      await take("without_steps");
      await changeLanguage(page, "ar_AE");
      await openPage("BonusJourneyPage");
      // The name of the step stays English although the app is now in Arabic, so it can still be
      // waited for.
      await text(page, "Settle in").waitFor();
      await take("arabic");
      await openPage("CashbackPage", { place: "bonuses" });
      await take("arabic_cashback");
    },
  },
  bonus_journey_none: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-dollar");
      world.faults.add({ kind: "refuse", command: "get_customer_journeys" });
      await openPage("BonusJourneyPage");
      await button(page, "Try again").waitFor();
      await take("failed");
      // Without this the second try would be refused too. Now it gets an answer, and the account
      // turns out to have no journey.
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "No journey right now").waitFor();
      await take("empty");
    },
  },
};
