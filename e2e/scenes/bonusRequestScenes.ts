/*
 * Plays the request for a bonus, which needs the KZQ account. The first scene logs in where this
 * is already fulfilled and loses the answer to its request; the second starts with another account
 * and is led to the right one.
 */
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const bonusRequestScenes: Readonly<Record<string, Scene>> = {
  bonus_request: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-wallets-kzq");
      await openPage("BonusRequestPage");
      await page.getByRole("radio", { name: "Casino" }).click();
      await take("request");
      await tab(page, "My requests").click();
      await text(page, "When did you ask?").waitFor();
      await take("no-dates");
      // After a lost answer, the player is led to the list of today's requests.
      await tab(page, "Request").click();
      // The break comes while the request is under way, so the world has received it although the
      // app gets no answer. That is why "Today's requests" lists it as "Being looked at".
      world.faults.add({
        kind: "break",
        moment: "during",
        command: "create_client_bonus_request",
        frames: 1,
      });
      await button(page, "Ask for this bonus").click();
      await text(page, "We don't know whether your bonus was requested").waitFor();
      await take("doubt");
      await button(page, "Today's requests").click();
      await text(page, "Being looked at").waitFor();
      await take("today");
      await changeLanguage(page, "ar_AE");
      await take("arabic");
    },
  },
  bonus_request_elsewhere: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-wallets");
      await openPage("BonusRequestPage");
      await text(page, "This needs your KZQ account").waitFor();
      await take("prompt");
      await button(page, "Continue").click();
      await text(page, "Go there now?").waitFor();
      await take("question");
      await button(page, "OK").click();
      // The balance in KZQ shows that the switch of accounts is complete, not merely confirmed.
      await text(page, "3 000.00 KZQ").waitFor();
      await take("switched");
    },
  },
};
