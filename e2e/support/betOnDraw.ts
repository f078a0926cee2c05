import { button, text } from "./find";
import type { OpenApp } from "./openApp";

/** Bets 10 on a draw at 3.40 as the logged-in player, and opens the list of bets. Returns the game. */
export async function betOnDraw({
  page,
  world,
  openPage,
}: Pick<OpenApp, "page" | "world" | "openPage">) {
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Draw 3.40").click();
  await openPage("ExpandedCouponPage");
  await page.getByLabel("Stake: Draw").fill("10");
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Bet accepted").waitFor();
  await button(page, "Close").click();
  // After a second, the bet has a cash-out offer.
  world.advance(1000);
  await openPage("MyBetsPage");
  return game;
}
