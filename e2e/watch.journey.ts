/*
 * Plays through what surrounds a game's stream and checks that the page holds still. The first
 * journey follows a stream into its small frame and back. The next two record vertical moves with
 * `watchMoves` while streams or kick-offs arrive, and expect an empty list. They change the
 * sandbox's games or its clock in the middle of a recording, so the order of these steps matters.
 * The last one only adds a card's selection to the betslip.
 */
import { expect } from "vitest";
import { isWellKnown } from "../sandbox/features/insights";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";
import type { OpenApp } from "./support/openApp";
import { slowDown } from "./support/slowDown";
import { watchMoves } from "./support/watchMoves";

journey(
  "a stream goes on while the player moves, and back to its game, also before kick-off",
  async ({ page, world, openPage }) => {
    // The second game starts 60 minutes from now and covers the time before kick-off.
    for (const { item } of [world.sport.find(1, "live"), world.sport.add(1, 60)]) {
      world.sport.store.change(item, { video_provider: 1 });
      await openPage("GamePage", { gameId: item.id });
      // A live game's tracker turns out empty, and the scoreboard takes its place, with another button.
      await page.getByRole("button", { name: "Scoreboard", expanded: true }).waitFor();
      await button(page, "Watch").click();
      const stream = page.frameLocator("iframe").locator("canvas");
      await stream.waitFor();
      const large = await page.locator("iframe").boundingBox();
      await button(page, "Back").click();
      await button(page, "Back to the game").waitFor();
      await stream.waitFor();
      // Without a large frame the limit is 0, which no width is below, so the check fails instead
      // of passing by accident.
      expect((await page.locator("iframe").boundingBox())?.width).toBeLessThan(large?.width ?? 0);
      // The app stays usable around the stream.
      await tab(page, "Home").click();
      await button(page, "Back to the game").click();
      await button(page, "Stop the stream").click();
      await button(page, "Watch").waitFor();
      // `count` doesn't wait, so this relies on the "Watch" button having come back first.
      expect(await stream.count()).toBe(0);
      await button(page, "Back").click();
    }
  },
  // Every fourth game has no stream for guests: which one is added depends on the time.
  { isStill: true },
);

journey(
  "prices stay where they are, whoever draws the game and whenever its stream begins",
  async (app) => {
    const { page, world, openPage } = app;
    const { sport } = world.sport.find(1, "live");
    const games = [...world.sport.games].filter((game) => game.isLive && game.sport === sport);
    // Late answers make the page draw in stages, so a part that takes up room only on arrival
    // would push the others.
    slowDown(world, 400);
    for (const [isDrawn, isLate] of [
      [true, false],
      [true, true],
      [false, false],
      [false, true],
    ] as const) {
      const { item } = games.find(({ item }) => isWellKnown(item.id) === isDrawn)!;
      // If the stream comes late, the game has no statistics, either: the row with the buttons for
      // stream and statistics is then missing until the stream begins.
      const change = (video_provider: number) =>
        world.sport.store.change(item, { video_provider, is_stat_available: !isLate });
      // A late stream goes from 0 to 1 further down, after the page is drawn. Otherwise it's 1
      // from the start, and the second change repeats the value.
      change(isLate ? 0 : 1);
      // Starts before the page opens, so that moves while it's being drawn count, too.
      const readMoves = await watchMoves(page);
      await openPage("GamePage", { gameId: item.id });
      await button(page, "Search markets").waitFor();
      if (isDrawn) await page.frameLocator("iframe").first().locator("svg").waitFor();
      else await page.getByRole("button", { name: "Scoreboard", expanded: true }).waitFor();
      change(1);
      await button(page, "Watch").waitFor();
      expect(await readMoves()).toEqual([]);
      await button(page, "Back").click();
    }
  },
);

async function watchGamesBegin({ page, world, openPage }: OpenApp) {
  // The order matters below: the third game is the last to start, at 18:03.
  const gameIds = [2, 1, 3].map((minutes) => world.sport.add(1, minutes).item.id);
  await openPage("GamesListPage", { gameIds, title: "Games", place: "menu" });
  await text(page, "18:03").waitFor();
  const readList = await watchMoves(page);
  // At 18:02 the games of 2 and 1 minutes have begun, so a second match of "1st half" is awaited,
  // and the third game is still to come.
  world.advance(2 * 60_000);
  const running = page.getByText(/^1st half/).filter({ visible: true });
  await running.nth(1).waitFor();
  expect(await readList()).toEqual([]);
  await openPage("GamePage", { gameId: gameIds[2]! });
  await button(page, "Search markets").waitFor();
  const readGame = await watchMoves(page);
  // One more minute makes it 18:03, and the open game begins under the player's eyes.
  world.advance(60_000);
  await text(page, "0 : 0").waitFor();
  expect(await readGame()).toEqual([]);
}

journey("prices stay where they are when games begin", watchGamesBegin, { isStill: true });

journey("swiped cards are in the betslip", async ({ page, openPage }) => {
  await openPage("SwipeCardsPage", { place: "menu" });
  await button(page, "Add").click();
  await text(page, "Betslip: 1 selection").waitFor();
});
