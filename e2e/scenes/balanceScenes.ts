/*
 * Plays the balance history with its filter, details, totals and failure, then an empty history,
 * and a transfer from too high an amount to its completion. Each scene logs in first and then
 * opens its page. Waiting for a text or button before a picture keeps half-loaded pages out of it.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const balanceScenes: Readonly<Record<string, Scene>> = {
  balance_history: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("BalanceHistoryPage");
      // The support entry may be a button or plain text. `first()` is needed because both locators
      // can match, and Playwright refuses to wait on several elements.
      await button(page, "Ask our support").or(text(page, "Ask our support")).first().waitFor();
      await page.getByRole("radio", { name: "7 days" }).click();
      await text(page, "Casino").first().waitFor();
      await take("list");
      await page.getByRole("button", { name: "More filters" }).click();
      await button(page, "Show movements").waitFor();
      await take("filter");
      await page.getByRole("radio", { name: "Casino" }).click();
      await button(page, "Show movements").click();
      // The filter has a "Casino" choice too, so it must be gone before the click on a movement
      // starting with that word.
      await button(page, "Show movements").waitFor({ state: "detached" });
      await text(page, /^Casino/)
        .first()
        .click();
      await text(page, /^\d\d\.\d\d\.\d{4}, \d\d:\d\d$/).waitFor();
      await take("details");
      await page.goBack();
      await page.getByRole("tab", { name: "In and out" }).click();
      await page.getByRole("radio", { name: "30 days" }).click();
      await text(page, "More paid out than in").waitFor();
      await take("net");
      await page.getByRole("tab", { name: "Movements" }).click();
      await text(page, /^Casino/).waitFor();
      // Added once the movements are back, so that the refused request is the one the change to 24
      // hours causes.
      world.faults.add({ kind: "refuse", command: "balance_history_v2" });
      await page.getByRole("radio", { name: "24 hours" }).click();
      await text(page, "Your balance history didn't load").waitFor();
      await take("failed");
    },
  },
  balance_history_empty: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await openPage("BalanceHistoryPage");
      await text(page, "No movements").waitFor();
      await take("empty");
    },
  },
  transfer: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("TransferPage");
      await button(page, "Max").waitFor();
      await take("start");
      // More than the 250.50 € that the betslip scenes find on this account, so the page shows its
      // state for too high an amount. "Max" then replaces it with a possible one.
      await page.getByRole("textbox").fill("300");
      await take("too_much");
      await button(page, "Max").click();
      await take("filled");
      await button(page, /^Transfer/).click();
      await text(page, "Transfer done").waitFor();
      await take("done");
    },
  },
};
