/*
 * Plays withdrawals from the list of methods to the finished request, with the cases in between:
 * too much or too little money, a fee, missing personal data, shops or requests that don't load,
 * and several accounts. Scenes shape the sandbox player, the site's settings or the faults through
 * `world`, then act in the app as a player would. Changes made while the app is already running
 * are followed by `world.push()`.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const withdrawalScenes: Readonly<Record<string, Scene>> = {
  withdraw_methods: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Velmo Wallet").waitFor();
      await take("list");
      // The player loses the verification only after the first picture, so one login serves both
      // states of the page.
      world.players.get("demo")?.change({ is_verified: false });
      world.push();
      // The notice must appear together with the page, so that nothing moves.
      await page.goBack();
      await openPage("WithdrawalPage");
      await text(page, "Verify now").waitFor();
      await take("unverified");
      await openPage("WalletPage", { tab: "withdraw" });
      await text(page, "Velmo Wallet").waitFor();
      await take("wallet");
    },
  },
  withdraw_form: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Orrin Bank").click();
      await text(page, "200.50 €").waitFor();
      await take("empty");
      // The form shows 200.50 €, so 201 is too much by only 0.50.
      await page.getByLabel("Amount").fill("201");
      await take("too_much");
      await page.goBack();
      await text(page, "Cash at the kiosk").click();
      await text(page, "Copper Lane 19").waitFor();
      await take("shop");
      await page.getByRole("radio", { name: "50", exact: true }).click();
      // The dot stands for any one character between word and amount, for example a no-break
      // space. Without an end mark the pattern allows text after the amount, but would also match
      // "Withdraw 500".
      await button(page, /^Withdraw.50/).click();
      await text(page, "On its way").waitFor();
      await take("on_its_way");
      await button(page, "OK").click();
      // The finished withdrawal leaves another tab in front, so the form for the next one has to
      // be chosen again.
      await page.getByRole("tab", { name: "New withdrawal" }).click();
      await text(page, "Credit or debit card").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await button(page, /^Withdraw.50/).click();
      await text(page, "This withdrawal has a fee").waitFor();
      await take("fee");
      // This OK accepts the fee. Only then does the app report the withdrawal as requested, unlike
      // the kiosk above, which needs no such step.
      await button(page, "OK").click();
      await text(page, "Withdrawal requested").waitFor();
      await take("done");
    },
  },
  withdraw_too_little: {
    async play({ page, world, openPage, take }) {
      const player = world.players.get("demo")!;
      // Books the difference, so that the balance ends at 52.72 whatever it was: from 200.00 this
      // would book -147.28. It happens before the login, so the app starts with the new balance.
      player.book(52.72 - player.balanceOf(), "by hand");
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Velmo Wallet").click();
      await text(page, "Free so far").waitFor();
      await take("empty");
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await take("asked");
    },
  },
  withdraw_shops: {
    async play({ page, world, openPage, take }) {
      // Refuses this one command only, so the page and its methods still load and just the list of
      // shops fails.
      world.faults.add({ kind: "refuse", command: "get_dud_shops" });
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Cash at the kiosk").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await text(page, "The shops didn't load").waitFor();
      await take("shops_lost");
      // Cleared before the click, so that "Try again" can succeed on the same form, without
      // choosing the amount anew.
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "Copper Lane 19").waitFor();
      await take("there");
    },
  },
  withdraw_hidden: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Menu").click();
      // Money is hidden before the page opens, so the pictures show the method and its error for
      // an amount in that state.
      await page.getByRole("switch", { name: "Hide name and money" }).click();
      await openPage("WithdrawalPage");
      await button(page, "Yours within the hour").click();
      await text(page, "Velmo email").waitFor();
      await take("fixed");
      await page.getByLabel("Amount").fill("201");
      await take("too_much");
    },
  },
  withdraw_missing: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ payments: { client_id_required: true } });
      const player = world.players.get("demo");
      // Both details are emptied at once, but the app asks for one at a time: first the personal
      // number and, once that's there, the phone.
      player?.change({ personal_id: "", phone: "" });
      player?.settings.change({ confirmation_types: [13] });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await openPage("WithdrawalPage");
      await text(page, "Tolvi coins").click();
      await page.getByRole("radio", { name: "100", exact: true }).click();
      await button(page, /^Withdraw.100/).click();
      await text(page, "Your personal number is missing").waitFor();
      await take("personal_number");
      await button(page, "Not now").click();
      player?.change({ personal_id: "77" });
      // Brings the new personal number to the running app, so that the same form can be sent
      // again. Without it, the app could still take the number for missing.
      world.push();
      await button(page, /^Withdraw.100/).click();
      await text(page, "We don’t know your phone number").waitFor();
      await take("phone");
    },
  },
  withdraw_requests: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      // Added after the login and only for the list of requests, so that tab fails while the form
      // for new withdrawals stays usable.
      world.faults.add({ kind: "refuse", command: "get_withdrawals" });
      await openPage("WithdrawalPage");
      await page.getByRole("tab", { name: "Requests" }).click();
      await text(page, "Your withdrawals didn't load").waitFor();
      await take("error");
      // Must come before the withdrawal below, whose entry is what the list shows as "Pending" at
      // the end.
      world.faults.clear();
      await page.getByRole("tab", { name: "New withdrawal" }).click();
      await text(page, "Tolvi coins").click();
      await page.getByRole("radio", { name: "100", exact: true }).click();
      await button(page, /^Withdraw.100/).click();
      await button(page, "OK").click();
      await openPage("WithdrawalPage");
      await text(page, "Pending").waitFor();
      await take("list");
    },
  },
  multi_wallet: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      // Uses another player than the other scenes, one with accounts in several currencies to
      // switch between.
      await logIn(page, "demo-wallets");
      await openPage("MultiWalletPage");
      await text(page, "KZQ").waitFor();
      await take("accounts");
      await page.getByRole("radio", { name: /USD/ }).click();
      await take("question");
      await button(page, "Switch").click();
      // The page closes after the switch to the other account.
      await text(page, "Football").waitFor();
      await take("switched");
    },
  },
};
