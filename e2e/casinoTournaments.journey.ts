/*
 * A tournament with a fee is found through the filter and joined, and the fee is checked on the
 * balance and in the test world. The leaderboard is opened while it is still empty, so that the
 * player's own row can only come from joining.
 */
import { expect } from "vitest";
import { button, buttonOf, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a tournament that costs money", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await button(page, "Menu").waitFor();
  await openPage("TournamentsPage", { place: "home" });
  await tab(page, /^Casino/).click();
  await text(page, "Copper Comet Championship").waitFor();
  await button(page, /filter/i).click();
  await page.getByRole("checkbox", { name: "Buy-in" }).click();
  await page.getByRole("checkbox", { name: "Free" }).click();
  await button(page, "Show tournaments").click();
  await text(page, "Buy-in 15.00 $").waitFor();
  await buttonOf(page, "Emerald Cup").click();
  await tab(page, "Leaderboard").click();
  await text(page, "Nobody has any points yet.").waitFor();

  await button(page, "Join").click();
  await button(page, "Join for 15.00 $").click();
  await text(page, "Joined").waitFor();
  await text(page, "You").waitFor();
  // The balance after the fee of 15 $, which is 13.89 € for this player.
  await text(page, "236.61").waitFor();
  // The list has to hold this one movement, so the fee was taken once, and in the player's
  // currency: 250.50 - 13.89 = 236.61.
  expect(world.players.get("demo")?.movements).toMatchObject([
    { amount: -13.89, what: "tournament 74" },
  ]);
});
