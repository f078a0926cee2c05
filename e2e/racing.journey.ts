/*
 * Bets on a race from the list of races to the settled bet, with the racing feed held back on the
 * way. Two recordings check that nothing moves: one while the late feed fills in the card, the
 * other while a runner is withdrawn. The runners' names are read from the sandbox first, because
 * the buttons are found by them.
 */
import { expect } from "vitest";
import { button, buttonOf, tab, text } from "./support/find";
import { holdRequests } from "./support/holdRequests";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { slowDown } from "./support/slowDown";
import { watchMoves } from "./support/watchMoves";

journey("from the next race to an accepted forecast, each combination staked", async (app) => {
  const { page, world, openPage } = app;
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  // Runners already withdrawn are left out, as the three names are needed for the bet.
  const race = world.sport.racecourse.next("horses");
  const [first, second, third] = race.runners
    .filter(({ event }) => event.fields.nonrunner !== 1)
    .map(({ event }) => event.fields.name);

  await openPage("RacingLandingPage");
  // The jockey is only in the racing feed.
  await text(page, /^J: /).waitFor();
  // The racing feed answers later than everything else.
  const loadCard = await holdRequests(page, "**/rc/*");
  slowDown(world, 400);
  const readMoves = await watchMoves(page);
  await buttonOf(page, String(race.item.parent?.fields.name)).click();
  // Prices appear without waiting for the feed, and don't move when it answers.
  await button(page, `${first} SP`).waitFor();
  // Counts without waiting, which shows that the feed's details are still absent when the prices
  // are there.
  expect(await text(page, /^Form /).count()).toBe(0);
  loadCard();
  await text(page, /^Form /).waitFor();
  expect(await readMoves()).toEqual([]);
  world.faults.clear();
  await tab(page, "Forecast").click();
  await button(page, `${first}, Any`).waitFor();
  // The chat's button first makes room for the bar at the bottom.
  await page.waitForTimeout(500);
  const readForecast = await watchMoves(page);
  race.withdraw(race.runners[3]!);
  // Waits for the withdrawal to reach the page before the recording is read. Read earlier, it
  // would be empty for the wrong reason.
  await button(page, `${race.runners[3]!.event.fields.name}, Any`).waitFor({ state: "hidden" });
  expect(await readForecast()).toEqual([]);
  for (const name of [first, second, third]) await button(page, `${name}, Any`).click();
  await button(page, "Enter stake").click();
  await page.getByLabel("Stake: Combination forecast").fill("2");
  // Three runners in any order give 3 × 2 = 6 forecasts of first and second, and 6 × 2.00 = 12.00.
  await button(page, "Place bet 12.00 €").click();
  await text(page, "Bet accepted").waitFor();
  const [bet] = world.players.get("demo")!.bets.values();
  expect(bet).toMatchObject({ type: 42, amount: 12 });

  race.end();
  await openPage("MyBetsPage");
  // Either result will do, since the journey doesn't decide who wins.
  await page.getByTestId(/^SingleOddResultView_statusText_(Won|Lost)$/).waitFor();
});
