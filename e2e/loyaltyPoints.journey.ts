/*
 * Spends loyalty points in two ways, for money and for free spins in the shop. The backend's
 * balance of points tells whether they were taken just once. In the first journey the balance also
 * changes under the player's hands, and the connection breaks as the exchange is sent.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("points become money once, though the connection drops after the tap", async (app) => {
  const { page, world, openPage } = app;
  const player = world.players.get("demo-loyal")!;
  await openPage("LoginPage");
  await logIn(page, "demo-loyal");
  await text(page, "500.00 €").waitFor();
  // A filter set before must not hide the new entry.
  await openPage("BalanceHistoryPage");
  // Leaves the history filtered to the casino. The exchange made later isn't a casino movement,
  // and still has to be found there.
  await button(page, /^More filters/).click();
  await page.getByRole("radio", { name: "Casino" }).click();
  await button(page, "Show movements").click();
  await page.goBack();
  await openPage("LoyaltyProgramPage", { place: "menu" });
  await button(page, "Exchange").click();
  await page.getByRole("textbox", { name: "Points to exchange" }).fill("500");
  await text(page, "5.00 €").waitFor();
  // The balance of points changes meanwhile; the typed amount stays.
  player.change({ loyalty_point: 50 });
  await text(page, "Not enough points yet").waitFor();
  // With 50 points the typed 500 were too many; with 1500.5 they are enough again. The button
  // below says "Exchange 500 points" without any new typing, so the field has kept its value.
  player.change({ loyalty_point: 1500.5 });
  world.faults.add({
    kind: "break",
    moment: "during",
    command: "bonus_exchange_points",
    frames: 1,
  });
  await button(page, "Exchange 500 points").click();
  await text(page, "We don't know whether your points were exchanged").waitFor();
  await button(page, "Balance history").click();
  // The page couldn't say whether the exchange went through, but the history can: 500 points
  // became 5.00 €.
  await text(page, "+5.00 €").waitFor();
  await page.goBack();
  await text(page, "1 000.50").waitFor();
  // 1500.5 less 500 is 1000.5. A second exchange, sent after the break, would have left 500.5.
  expect(player.balanceOf("loyalty_point")).toBe(1000.5);
});

journey("free spins are ordered in the shop, and found among the bonuses", async (app) => {
  const { page, world, openPage } = app;
  await openPage("LoginPage");
  await logIn(page, "demo-loyal");
  await openPage("LoyaltyProgramPage", { place: "menu" });
  await button(page, "Shop").click();
  await text(page, "20 free spins").waitFor();
  await button(page, "Order").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Order" }).click();
  await text(page, "Ordered").waitFor();
  expect(world.players.get("demo-loyal")!.balanceOf("loyalty_point")).toBe(1000.5);
  // Two steps back, as the shop was opened from the loyalty page, and that from the page with the
  // menu button.
  await page.goBack();
  await page.goBack();
  await button(page, "Menu").click();
  await button(page, /^My bonuses/).click();
  await button(page, /^Free spins/).click();
  await text(page, "20 spins").waitFor();
});
