/*
 * Outcomes of one game are combined into a single bet, once with the app's own switch and once in
 * a provider's page within a frame. Both journeys turn the bet builder on before logging in, and
 * end with what the test world stored. The second is about who may hand a bet to the app, and
 * about the bet staying as the player saw it.
 */
import { expect } from "vitest";
import type { JsonObject } from "../src/core/backend/protocol";
import { enableBetBuilder } from "./support/enableBetBuilder";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("outcomes of one game go together at one price, and are placed as one bet", async (app) => {
  const { page, world, openPage } = app;
  await enableBetBuilder(app);
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();

  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await openPage("GamePage", { gameId: game.item.id });
  await page.getByRole("switch", { name: "Bet builder" }).click();
  await button(page, "Draw 3.40").click();
  // Several lines of goals can offer an under, and any of them will do.
  await button(page, /^Under/)
    .first()
    .click();
  await openPage("ExpandedCouponPage");
  await page.getByLabel("Stake: Bet builder").fill("10");
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Bet accepted").waitFor();
  const [bet] = world.players.get("demo")!.bets.values();
  expect(bet).toMatchObject({ type: 51, amount: 10 });
  // The second outcome makes the bet harder to win, so the price has to be above the 3.40 of the
  // draw alone.
  expect(bet?.k).toBeGreaterThan(3.4);
});

journey("only the provider's page can offer a bet, and nobody can swap it", async (app) => {
  const { page, world, openPage } = app;
  await enableBetBuilder(app, "/bet-builder/cheat");
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();

  const game = world.sport.find(1, "coming");
  // With this id on the game, a button takes the place of the switch and opens the provider's
  // page.
  world.sport.store.change(game.item, { sportcast_id: 77 });
  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Bet builder").click();
  const provider = page.frameLocator("iframe[src*=bet-builder]");
  // The stranger is a frame inside the provider's frame. Once its text is there, it has had its
  // chance to offer a bet.
  await provider.frameLocator("iframe").getByText("Stranger").waitFor();
  // `count` doesn't wait, so without this pause it could be zero just because a message was still
  // on its way.
  await page.waitForTimeout(500);
  const stake = page.getByLabel("Stake: Bet builder");
  expect(await stake.count()).toBe(0);

  await provider.getByRole("button", { name: /Draw/ }).click();
  await stake.fill("10");
  // By now the malicious page has sent another bet, with a stake of its own.
  await page.waitForTimeout(1000);
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Build another bet").waitFor();
  const bets = [...world.players.get("demo")!.bets.values()];
  const events = bets.flatMap((bet) => bet.events as readonly JsonObject[]);
  // One bet with the player's own stake of 10 was stored, and its events are those from the
  // provider's button. The bet that was sent later has changed neither.
  expect(bets.map(({ amount }) => amount)).toEqual([10]);
  expect(events.map(({ event_name: name }) => name)).toEqual(["Draw", "Under(2.5)"]);
});
