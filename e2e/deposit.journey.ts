/*
 * Makes deposits of 50 as the player "demo" and compares the page with the movements that the
 * backend has recorded. `fillIn` leads up to the last button, and each journey goes on from there
 * with its own method of payment. The page alone couldn't tell whether money moved twice, so both
 * end with a look at `depositsOf`.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import type { OpenApp } from "./support/openApp";

/** Fills in a deposit of 50, ready to be sent. */
async function fillIn({ page }: OpenApp, method: string) {
  await button(page, "Log in").click();
  await logIn(page);
  await button(page, "Deposit").click();
  await text(page, method).click();
  // The match is exact, because "50" would otherwise also find names that merely contain it, such
  // as "150" or "500".
  await page.getByRole("radio", { name: "50", exact: true }).click();
}

/**
 * Keeps only the movements whose kind begins with "deposit", in the order they were recorded.
 */
const depositsOf = ({ world }: OpenApp) =>
  world.players
    .get("demo")!
    .movements.filter(({ what }) => what.startsWith("deposit"))
    .map(({ amount }) => amount);

journey("a voucher's number is asked for once the amount is known", async (app) => {
  const { page } = app;
  await fillIn(app, "Saltbox voucher");
  await button(page, /^Deposit.50\.00 €/).click();
  await page.getByLabel("Voucher number").fill("12345678");
  // The same button is pressed twice: the first time leads to the field for the number, the second
  // sends the deposit.
  await button(page, /^Deposit.50\.00 €/).click();
  await text(page, "Deposit received").waitFor();
  await button(page, "OK").click();
  await text(page, "300.50 €").waitFor();
  expect(depositsOf(app)).toEqual([50]);
});

journey("a connection that breaks right after the tap pays nothing twice", async (app) => {
  const { page, world } = app;
  await fillIn(app, "Tolvi coins");
  // Added after `fillIn`, and only for the deposit's command, so the login and the way to the form
  // aren't touched.
  world.faults.add({ kind: "break", moment: "during", command: "deposit_v2", frames: 1 });
  await button(page, /^Deposit.50\.00 €/).click();
  await text(page, "We don't know whether your deposit was made").waitFor();
  await button(page, "Later").click();
  await text(page, "299.50 €").waitFor();
  await button(page, /^Deposit.50\.00 €/).click();
  await text(page, "Make a deposit again?").waitFor();
  await button(page, "Cancel").click();
  // The second tap only led to a question, and that was cancelled, so a single deposit of 50 may
  // be on record.
  expect(depositsOf(app)).toEqual([50]);
});
