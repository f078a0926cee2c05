/*
 * Sets a daily deposit limit of 40 and then tries to pay in 50, which has to be refused. The
 * message alone doesn't prove that no money moved, so the backend's movements are searched for
 * deposits as well.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("who limits their deposits can't pay in more", async ({ page, world, openPage }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await button(page, "Deposit").waitFor();
  await openPage("LimitsPage");
  await page.getByLabel("Daily").fill("40");
  await button(page, "Set these limits").click();
  await button(page, "Set limits").click();
  await text(page, "Your limits are set").waitFor();
  await button(page, "OK").click();
  // Nothing has been paid in yet, so the whole 40 remains. Waiting for it makes sure that the
  // limit is in force before the deposit is tried.
  await text(page, "Remaining 40 €").waitFor();
  await button(page, "Back").click();

  await button(page, "Deposit").click();
  await text(page, "Tolvi coins").click();
  await page.getByRole("radio", { name: "50", exact: true }).click();
  await button(page, /^Deposit.50\.00 €/).click();
  await text(page, "This goes over your daily deposit limit").waitFor();
  const deposits = world.players.get("demo")!.movements.filter(({ what }) => /^deposit/.test(what));
  expect(deposits).toEqual([]);
});
