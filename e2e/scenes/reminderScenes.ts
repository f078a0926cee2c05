/*
 * Plays the warnings about limits and playing time, and what a deposit does when a limit stands in
 * its way. Several warnings can come one after another, so readUntil confirms them until the
 * wanted one is open and leaves that one for take. Time is moved by the page's clock and not by
 * waiting. Answers of the backend are changed through world, before the step that asks for them.
 */
import { button, text } from "../support/find";
import { logIn, logOut } from "../support/logIn";
import type { Scene, Stage } from "./Scene";

/** Confirms warnings until this text appears. */
async function readUntil({ page }: Stage, sign: string) {
  const alert = page.getByRole("alertdialog");
  // The loop has no count of its own. It ends when the text is found, or when a wait runs out
  // because no further warning comes.
  for (;;) {
    await alert.waitFor();
    // isVisible answers at once and doesn't wait, so the dialog has to be open before the question
    // is put.
    if (await alert.getByText(sign).isVisible()) return;
    await alert.getByRole("button").last().click();
    // Without this wait, the next round could find the closing dialog again and press its button a
    // second time.
    await alert.waitFor({ state: "detached" });
  }
}

const small = { width: 320, height: 568 };
const usual = { width: 390, height: 844 };

export const reminderScenes: Readonly<Record<string, Scene>> = {
  limits_status: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await page.evaluate(() => window.rivolo?.setBrand("rivolo_pt"));
      await openPage("LoginPage");
      await logIn(page, "demo-limits");
      await readUntil(stage, "Your limits");
      await take("half_left");
      await page.setViewportSize(small);
      await take("small");
      await page.setViewportSize(usual);
      await button(page, "Got it").click();
      // runFor lets the minute pass with its timers firing along the way. The half hour below is
      // skipped with fastForward, which fires timers that fell due at most once.
      await page.clock.runFor("01:00");
      await text(page, "Daily time limit").waitFor();
      await take("time");
      await button(page, "OK").click();
      await page.clock.fastForward("30:00");
      await readUntil(stage, "A look at the clock");
      await take("total_time");
      await button(page, "OK").click();

      await logOut(page);
      // The refusal is added between the two logins, so the first one has shown real limits and
      // the second has none to show.
      world.faults.add({ kind: "refuse", command: "get_client_balance_limit" });
      await openPage("LoginPage");
      await logIn(page);
      await readUntil(stage, "Your limits");
      await take("none");
      await page.setViewportSize(small);
      await take("none_small");
    },
  },

  deposit_limits: {
    async play(stage) {
      const { page, world, openPage, take } = stage;
      await openPage("LoginPage");
      await logIn(page, "demo-limits");
      await button(page, "Deposit").waitFor();
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "Daily deposit limit").waitFor();
      await take("half_used");
      // The state changes while the deposit page is open. The scene goes back and opens the page
      // again to meet the bank's warning.
      world.players.get("demo-limits")!.settings.change({ client_info: { LimitCheckState: 2 } });
      await button(page, "OK").click();
      await button(page, "Back").click();
      await openPage("DepositPage", { balance: "sport" });
      await readUntil(stage, "Your bank has to agree");
      await take("bank");
      // The wait for the new window starts before the click, or the event could be missed. The
      // text is then looked for in that window and not in the first page.
      const bankPage = page.waitForEvent("popup");
      await button(page, "Go to my bank").click();
      await text(await bankPage, "May we look at your income?").waitFor();

      const name = "MaxNetDepositAmount";
      // From here on the deposit itself is answered with an error. The same warning is thus
      // reached a second way: by a refused deposit instead of on opening the page.
      world.command("deposit_v2", () => ({ HasError: true, ErrorId: name, message: name }));
      await text(page, "Credit or debit card").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await button(page, /^Deposit/).click();
      await readUntil(stage, "Your bank has to agree");
      await page.setViewportSize(small);
      await take("refused");
    },
  },
};
