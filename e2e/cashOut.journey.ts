/*
 * A bet on a draw is sold in part, at a falling offer, and over a connection that breaks.
 * `openSheet` brings each journey to the same point, with 10 staked and 9.50 offered, and returns
 * the game so that its prices can be changed. `movementsOf` then reads what really went in and out
 * of the player's money.
 */
import { expect } from "vitest";
import { betOnDraw } from "./support/betOnDraw";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import type { OpenApp } from "./support/openApp";

/** Places a bet of 10, for which the offer is 9.50, and opens the cash-out sheet. */
async function openSheet(app: OpenApp) {
  const { page } = app;
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  const game = await betOnDraw(app);
  await button(page, "Cash out 9.50 €").click();
  await text(page, "All of it").waitFor();
  return game;
}

/**
 * The amounts carry a sign and stand in the order of booking: a stake of 10 sold for 8.50 gives
 * -10 and 8.5.
 */
const movementsOf = ({ world }: OpenApp) =>
  world.players.get("demo")!.movements.map(({ amount }) => amount);

journey("half of a bet is sold, and the money is there", async (app) => {
  const { page } = app;
  await openSheet(app);
  await page.getByRole("radio", { name: "A part" }).click();
  // The keys go to whatever has the focus, so choosing a part must have put it into the field for
  // the amount.
  await page.keyboard.type("4.75");
  await button(page, "Cash out 4.75 €").click();
  await text(page, "To your balance").waitFor();
  await button(page, "OK").click();
  // The other half of the bet is still open.
  await button(page, "Cash out 4.75 €").waitFor();
  // Past the game, to the main tabs.
  for (const _page of ["My bets", "the game"]) await button(page, "Back").click();
  // From 250.50 €, the stake takes 10.00 and the sale brings back 4.75, which makes 245.25 €.
  await text(page, "245.25 €").waitFor();
});

journey("an offer that falls while the sheet is open is sold as it is by then", async (app) => {
  const { page } = app;
  const game = await openSheet(app);
  // A higher price for the draw means that it has become less likely, so the bet is worth less:
  // the offer falls from 9.50 to 8.50.
  game.setPrices("P1XP2", 2, 3.8, 4);
  await button(page, "Cash out 8.50 €").click();
  await text(page, "To your balance").waitFor();
  expect(movementsOf(app)).toEqual([-10, 8.5]);
});

journey("a connection that breaks right after the tap sells nothing twice", async (app) => {
  const { page, world } = app;
  await openSheet(app);
  await page.getByRole("radio", { name: "A part" }).click();
  await page.keyboard.type("2");
  world.faults.add({ kind: "break", moment: "during", command: "cashout", frames: 1 });
  await button(page, "Cash out 2 €").click();
  await text(page, "We don’t know whether your bet was cashed out").waitFor();
  await button(page, "Later").click();
  // The reloaded bets show that a part was cashed out.
  await text(page, "Max. 7.50 €").waitFor();
  // Of 9.50, 2.00 is sold and 7.50 is left. The same tap would be a valid second sale, which is
  // why the app has to ask first.
  await button(page, "Cash out 2 €").click();
  await text(page, "Cash this bet out once more?").waitFor();
  await button(page, "Open My bets").click();
  await button(page, "Cash out 7.50 €").waitFor();
  // One sale of 2 was booked, although the button was tapped twice.
  expect(movementsOf(app)).toEqual([-10, 2]);
});
