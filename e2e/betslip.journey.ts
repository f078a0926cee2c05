/*
 * These journeys take picks from a game's page into the slip and on to an accepted bet, for a
 * guest, a multiple, a broken connection and a falling price. They set the prices in the test
 * world themselves, so that the buttons can be found by their exact odds. What the screen says is
 * then compared with the bets that the world holds for the player, or with the new balance.
 */
import { expect } from "vitest";
import { button, buttonOf, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { restart } from "./support/restart";
import { swipe } from "./support/swipe";

journey("a guest fills the slip, logs in, and bets on a live game", async ({ page, world }) => {
  // On this site, the betslip expands with the first picked price.
  const modes = { expanded_single: { enabled: true } };
  world.settings.site.change({ betting_options: { betting_modes: modes } });
  await restart(page);

  const game = world.sport.find(1, "live");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await buttonOf(page, game.teams[0].name).click();
  // Waits for the game's page: until it has loaded, the list of games stays visible, with the same
  // prices.
  await button(page, "Search markets").waitFor();
  await button(page, "Draw 3.40").click();
  await page.getByLabel("Stake: Draw").fill("10");
  await button(page, "Log in to bet").click();
  await logIn(page);
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Bet accepted").waitFor();
  await button(page, "Close").click();
  // The stake of 10.00 has left the 250.50 € that this player starts with, so 240.50 € has to
  // appear.
  await button(page, "Back").click();
  await text(page, "240.50 €").waitFor();
});

journey("four picks, one of them swiped away, are a treble", async ({ page, world, openPage }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  // Picks from four different games can be combined, while two from the same game would be another
  // kind of bet. Live games are left out, so that no price moves by itself in between.
  const games = [...world.sport.games].filter(({ sport, isLive }) => sport.id === 1 && !isLive);
  for (const game of games.slice(0, 4)) {
    game.setPrices("P1XP2", 1.5, 3, 8);
    await openPage("GamePage", { gameId: game.item.id });
    await button(page, "Draw 3.00").click();
  }
  // Four draws at 3.00 multiply to 3 × 3 × 3 × 3 = 81.00.
  await button(page, "Betslip: 4 selections Multiple • 81.00").click();
  await swipe(text(page, `${games[0]?.teams[0].name} - `), -120);
  await buttonOf(page, `Remove Draw, ${games[0]?.teams[0].name}`).click();
  await page.getByLabel("Stake: Multiple").fill("2");
  await text(page, "56.60 €").waitFor();
  await button(page, "Place bet 2.00 €").click();
  await text(page, "Bet accepted").waitFor();
  const [bet] = world.players.get("demo")!.bets.values();
  // Without the swiped pick, 3 × 3 × 3 = 27 is left. The list of empty objects also checks the
  // length: exactly three events may have been sent.
  expect(bet).toMatchObject({ k: 27, amount: 2, events: [{}, {}, {}] });
});

journey("a connection that breaks right after the tap places no second bet", async (app) => {
  const { page, world, openPage } = app;
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Draw 3.40").click();
  await openPage("ExpandedCouponPage");
  await page.getByLabel("Stake: Draw").fill("10");
  // The fault has to be in place before the tap. It cuts the connection while the bet is being
  // placed, so the app can't know at first what became of it.
  world.faults.add({ kind: "break", moment: "during", command: "create_bets", frames: 1 });
  await button(page, "Place bet 10.00 €").click();
  await button(page, "Later").click();
  // The lower balance shows that the bet did arrive, although the player was never told so. Only
  // then does the second tap make sense as a test.
  await text(page, "240.50 €").waitFor();
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Place this bet once more?").waitFor();
  await button(page, "Cancel").click();
  // The question came before anything was sent again, so cancelling leaves the one bet from the
  // first tap.
  expect(world.players.get("demo")?.bets.size).toBe(1);
});

journey(
  "a price that falls while the bet is placed is accepted by the player, or not",
  async (app) => {
    const { page, world, openPage } = app;
    const game = world.sport.find(1, "live");
    game.setPrices("P1XP2", 2, 3.4, 4);
    await button(page, "Log in").click();
    await logIn(page);
    await text(page, "250.50 €").waitFor();
    await openPage("GamePage", { gameId: game.item.id });
    await button(page, "Draw 3.40").click();
    await openPage("ExpandedCouponPage");
    await page.getByLabel("Stake: Draw").fill("10");
    // The bookmaker looks at a live bet for three seconds.
    world.stop();
    await button(page, "Place bet 10.00 €").click();
    // As the world stands still, the price falls before the bookmaker's three seconds are over.
    // Otherwise a slow browser could let the bet through at 3.40, and there would be nothing to
    // accept.
    game.setPrices("P1XP2", 2, 3.1, 4);
    world.start();
    const accept = button(page, "Accept new prices 10.00 €");
    await accept.waitFor();
    // A changed price puts the bet on hold: nothing is stored until the player agrees. The count
    // is read at once, so the wait for the button must come before it.
    expect(world.players.get("demo")?.bets.size).toBe(0);
    await accept.click();
    await text(page, "Bet accepted").waitFor();
    const [bet] = world.players.get("demo")!.bets.values();
    // The bet carries the 3.10 that the player accepted, not the 3.40 that was picked.
    expect(bet).toMatchObject({ k: 3.1, amount: 10 });
  },
);
