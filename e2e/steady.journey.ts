/*
 * Checks that nothing on a page shifts when answers arrive late. Each journey logs in, slows
 * answers down, opens pages under `watchMoves` and expects an empty list of moves. `holdAnswers`
 * lets a journey choose the moment of an answer, while the faults of the world delay answers by a
 * fixed time.
 */
import { expect } from "vitest";
import { text } from "./support/find";
import { holdAnswers } from "./support/holdAnswers";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { watchMoves } from "./support/watchMoves";

journey("what opens before the player is back stands still", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  for (const [name, title] of [
    ["SettingsPage", "Settings"],
    ["UserPage", "My account"],
  ] as const) {
    // Held before the reload, since the restarted app could otherwise have its answer before the
    // page is open. In the second round this wraps the handler of the first, which has been
    // released and just passes requests on.
    const bringBack = holdAnswers(world, "restore_login");
    await page.reload();
    await openPage(name);
    const readMoves = await watchMoves(page);
    await page.getByRole("heading", { name: title }).waitFor();
    bringBack();
    await text(page, "250.50 €").waitFor();
    await page.waitForTimeout(500);
    expect(await readMoves()).toEqual([]);
  }
});

journey("answers that come late move nothing on a page", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  // Added only after the login, which therefore runs at full speed.
  for (const path of [undefined, "/api/"]) {
    world.faults.add({ kind: "delay", way: "out", ms: 700, path });
  }
  const pages = [
    ["BalanceHistoryPage", "Deposit"],
    ["BonusHistoryPage", "Nothing in this time"],
    ["AppNotificationsPage", "Notifications on this phone"],
    ["LiveCasinoPage", "Roulette English 1"],
    ["HomePage", "Tournaments"],
  ] as const;
  const readMoves = await watchMoves(page);
  for (const [name, lastWords] of pages) {
    await openPage(name);
    await text(page, lastWords).waitFor();
    await page.waitForTimeout(500);
    // The name in the message tells which page of the loop has moved.
    expect(await readMoves(), name).toEqual([]);
  }
  await openPage("CashbackPage", { place: "menu" });
  await text(page, "Every Monday you get back").waitFor();
  expect(await readMoves()).toEqual([]);
});

journey("a late answer without games moves no casino games", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page, "demo-empty");
  await text(page, "0.00 €").waitFor();
  const tellPlayed = holdAnswers(world, "get_recent_played_casino_games");
  const readMoves = await watchMoves(page);
  await openPage("LiveCasinoPage");
  // The title has to be there while the answer is held. Otherwise, the wait for its disappearance
  // below could succeed before anything happened.
  await text(page, "Last played").waitFor();
  // In a page's first second, its parts may still move.
  await page.waitForTimeout(2000);
  tellPlayed();
  await text(page, "Last played").waitFor({ state: "hidden" });
  await page.waitForTimeout(500);
  expect(await readMoves()).toEqual([]);
});
