/*
 * Bonuses are claimed or redeemed on screen, and then checked in the test world, where the
 * player's bets, balance and list of bonuses are kept. The first journey spends a free bet, and
 * the second loses the answer to a promo code. Both return to the bonuses at the end, since what
 * is shown there has to agree with what happened.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a free bet is claimed, bet with, and gone", async ({ page, world, openPage }) => {
  const player = world.players.get("demo-bonus")!;
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await button(page, "Log in").click();
  await logIn(page, "demo-bonus");
  await text(page, "100.00 €").waitFor();
  await button(page, "Menu").click();
  await button(page, /^My bonuses/).click();
  await button(page, /^Sports bonuses/).click();
  await button(page, "Claim").click();
  // The page below has a button with the same name, so the search is limited to the dialog.
  await page.getByRole("alertdialog").getByRole("button", { name: "Claim", exact: true }).click();
  await text(page, "The bonus is yours").waitFor();
  await button(page, "OK").click();

  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Draw 3.40").click();
  await openPage("ExpandedCouponPage");
  await page.getByRole("switch", { name: "Use a free bet" }).click();
  await page.getByRole("radio", { name: /20\.00 €/ }).click();
  await button(page, "Confirm").click();
  await button(page, "Place bet").click();
  await text(page, "Bet accepted").waitFor();
  expect([...player.bets.values()]).toMatchObject([{ k: 3.4, amount: 20 }]);
  // The bet of 20 was paid by the free bet, so the balance is still the 100 from the start.
  expect(player.balanceOf()).toBe(100);

  // The bonuses are the page below the game.
  await button(page, "Close").click();
  await button(page, "Back").click();
  // The free bet of 20.00 € is used up as a whole, while the one of 10.00 € stays. Waiting for the
  // latter first makes sure that the list is there, as an empty page would have no 20.00 € either.
  await text(page, "10.00 €").waitFor();
  await text(page, "20.00 €").waitFor({ state: "detached" });
});

journey("a promo code whose answer is lost counts once", async ({ page, world }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await button(page, "Menu").click();
  await button(page, /^My bonuses/).click();
  await button(page, "Promo code").click();
  await page.getByLabel("Promo code", { exact: true }).fill("DERBY10");
  // The connection breaks while the code is being redeemed, so the app can tell neither success
  // nor failure.
  world.faults.add({ kind: "break", moment: "during", command: "apply_promo_codes", frames: 1 });
  await button(page, "Redeem code").click();
  await text(page, "We don't know whether your promo code was used").waitFor();
  // Coming back reloads the bonuses.
  await button(page, "My bonuses").click();
  await button(page, /^Sports bonuses/).click();
  await text(page, "A free bet for your code").waitFor();
  // Exactly one bonus means that the code did reach the server, and that nothing redeemed it again
  // after the break.
  expect(world.players.get("demo")!.bonuses.list).toHaveLength(1);
});
