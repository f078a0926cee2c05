/*
 * Covers paying in: the list of methods, the form, limits, failures, saved wallets and the notice
 * about a low balance. What a scene shows depends on the player who logs in, on the chosen method,
 * and on faults or settings that are put in place before the page that needs them is opened.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const depositScenes: Readonly<Record<string, Scene>> = {
  deposit_methods: {
    async play({ page, openPage, take }) {
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "Log in first").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      // The deposit page opened as a guest comes back after the login, now with its methods,
      // without being opened again.
      await text(page, "Velmo Wallet").waitFor();
      await take("list");
      await openPage("WalletPage");
      await text(page, "Velmo Wallet").waitFor();
      await take("wallet");
    },
  },
  deposit_form: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "Credit or debit card").click();
      await button(page, "Deposit").waitFor();
      await take("empty");
      // The exact name matters: otherwise "50" would match a choice such as "150" or "500", too.
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await take("filled");
      // Returns to the list of methods, so that another one can be chosen for the next form.
      await page.goBack();
      await text(page, "Tolvi coins").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await take("taxed");
      await button(page, /^Deposit/).click();
      await text(page, "Deposit received").waitFor();
      await take("done");
    },
  },
  deposit_limited: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-limits");
      await button(page, "Deposit").waitFor();
      await openPage("DepositPage", { balance: "sport" });
      // Three warnings follow one another, and the loop variable only counts them. Each dialog
      // must be gone before the next press, or the click could hit the one that is just closing.
      for (const _warning of ["day", "week", "month"]) {
        await page.getByRole("alertdialog").getByRole("button", { name: "OK" }).click();
        await page.getByRole("alertdialog").waitFor({ state: "detached" });
      }
      await text(page, "Velmo Wallet").click();
      await text(page, "left today").waitFor();
      await take("left_today");
      await page.getByRole("radio", { name: "100", exact: true }).click();
      await take("more");
    },
  },
  deposit_states: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      const path = "/api/public/v1/eng/partners/1/payments";
      // Added before the page is opened, so its first request for the methods fails.
      world.faults.add({ kind: "refuse", path, code: 500 });
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "The payment methods didn't load").waitFor();
      await take("failed");
      // The fault stays until it is cleared, so this has to happen before "Try again", or the
      // methods would fail to load once more.
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "Kite Mobile").click();
      await page.getByRole("radio", { name: "20", exact: true }).click();
      await button(page, /^Deposit/).click();
      await text(page, "Deposit refused").waitFor();
      await take("refused");
    },
  },
  saved_wallets: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WalletsPage");
      await button(page, "Deposit").waitFor();
      await take("list");
      // Deletes two wallets, and the text below then confirms that none is left. The second
      // "Delete" is looked for inside the dialog, since the page has buttons of the same name.
      for (const _wallet of [1, 2]) {
        await button(page, "Delete").click();
        await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
        await page.getByRole("alertdialog").waitFor({ state: "detached" });
      }
      await text(page, "Nothing saved yet").waitFor();
      await take("empty");
    },
  },
  low_balance: {
    async play({ page, world, openPage, take }) {
      // The app has to restart after this change and before the login, so that the notice is
      // switched on when the player's balance arrives.
      world.settings.site.change({ features: { low_balance: { enabled: true } } });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await text(page, "Your balance is low").waitFor();
      await take("dialog");
    },
  },
};
