/*
 * Plays the cashback page twice: once from a failed calculation through a retry to the payout, and
 * once with a payout that is refused. The outcome of the second scene depends on the player who
 * logs in.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const cashbackScenes: Readonly<Record<string, Scene>> = {
  cashback: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      // Refuses a single calculation: the first press of "Work it out" fails, and "Try again" then
      // gets the 12.40 € without the fault being cleared.
      world.faults.add({ kind: "refuse", command: "calculate_cash_back_cash_out", frames: 1 });
      await openPage("CashbackPage", { place: "bonuses" });
      await text(page, "real money").waitFor();
      await take("start");
      await button(page, "Work it out").click();
      await text(page, "We couldn't work out your cashback").waitFor();
      await take("failed");
      await button(page, "Try again").click();
      // The dot after "Take" stands for any one character, so a non-breaking space matches, too.
      await button(page, /^Take.12\.40 €/).waitFor();
      await take("ready");
      await button(page, /^Take.12\.40 €/).click();
      await text(page, "The money is yours").waitFor();
      await take("paid");
      await button(page, "OK").click();
      await button(page, "Nothing to take right now").waitFor();
      await take("nothing");
    },
  },
  cashback_refused: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-dollar");
      await openPage("CashbackPage", { place: "bonuses" });
      await button(page, "Work it out").click();
      await button(page, /^Take/).click();
      await text(page, "couldn't be paid out").waitFor();
      await take("alert");
    },
  },
};
