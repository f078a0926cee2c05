/*
 * Orders withdrawals from a balance of 250.50 and compares what the page says with what the
 * sandbox has booked. `fillIn` logs in and stops just before the order is sent, so each journey
 * can set its fault or hold the answer first. `amountsOf` then shows how often money really moved.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { holdAnswers } from "./support/holdAnswers";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import type { OpenApp } from "./support/openApp";

/** Fills in a withdrawal of 50, ready to be sent. */
async function fillIn({ page, openPage }: OpenApp, method: string) {
  await button(page, "Log in").click();
  await logIn(page);
  // The balance shows that the login is through before the next page opens.
  await text(page, "250.50 €").waitFor();
  await openPage("WithdrawalPage");
  await text(page, method).click();
  await page.getByRole("radio", { name: "50", exact: true }).click();
}

const amountsOf = ({ world }: OpenApp) =>
  world.players.get("demo")!.movements.map(({ amount }) => amount);

journey("a withdrawal with a fee, taken back", async (app) => {
  const { page, openPage } = app;
  await fillIn(app, "Credit or debit card");
  await button(page, /^Withdraw.50\.00 €/).click();
  await text(page, "You receive 47.5 €").waitFor();
  // Only the fee has been announced, 50 − 47.5 = 2.5; nothing is booked before the player agrees.
  expect(amountsOf(app)).toEqual([]);
  await button(page, "OK").click();
  await text(page, "Withdrawal requested").waitFor();
  await button(page, "OK").click();
  // The full 50 leaves the balance: 250.50 − 50 = 200.50. The fee lowers only what is received.
  await text(page, "200.50 €").waitFor();

  await openPage("WithdrawalPage");
  await button(page, "Take back").click();
  await text(page, "250.50 €").waitFor();
  await button(page, "Take back").waitFor({ state: "detached" });
  // Taking back adds a movement instead of removing the first, and returns the fee as well.
  expect(amountsOf(app)).toEqual([-50, 50]);
});

journey("a connection that breaks right after the tap pays nothing out twice", async (app) => {
  const { page, world } = app;
  await fillIn(app, "Tolvi coins");
  world.faults.add({ kind: "break", moment: "during", command: "withdraw_v2", frames: 1 });
  await button(page, /^Withdraw.50\.00 €/).click();
  await text(page, "We don't know whether your withdrawal was ordered").waitFor();
  await button(page, "Later").click();
  await button(page, /^Withdraw.50\.00 €/).click();
  await text(page, "Order a withdrawal again?").waitFor();
  await button(page, "My withdrawals").click();
  await text(page, "Pending").waitFor();
  // The first order did arrive, although the app couldn't know. The second tap led to a question
  // and booked nothing more.
  expect(amountsOf(app)).toEqual([-50]);
});

journey(
  "the shop that pays out stays as ordered, and another method can be filled in",
  async (app) => {
    const { page, world } = app;
    await fillIn(app, "Cash at the kiosk");
    await text(page, "Copper Lane 19").waitFor();
    const answer = holdAnswers(world, "withdraw_v2");
    await button(page, /^Withdraw.50\.00 €/).click();
    await button(page, /Copper Lane/).waitFor({ state: "detached" });
    await page.goBack();
    await text(page, "Tolvi coins").click();
    await page.getByRole("radio", { name: "100", exact: true }).click();
    // The answer to the order of 50 arrives only now, and must leave the newly chosen 100 alone.
    answer();
    await button(page, /^Withdraw.100\.00 €/).waitFor();
  },
);
