import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a bet brings a new level", async ({ page, world, openPage }) => {
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await openPage("LoginPage");
  await logIn(page, "demo-loyal");
  await text(page, "500.00 €").waitFor();
  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Draw 3.40").click();
  await openPage("ExpandedCouponPage");
  await page.getByLabel("Stake: Draw").fill("10");
  await button(page, "Place bet 10.00 €").click();
  // First what has become of the bet, then the news.
  await text(page, "Bet accepted").waitFor();
  await button(page, "Close").click();
  await text(page, "Your new level: Gold 7").waitFor();
  await button(page, "OK").click();
  await openPage("LoyaltyV2Page", { place: "menu" });
  await page.getByRole("heading", { name: "Gold 7" }).waitFor();
  await text(page, "1 000 XP to Gold 8").waitFor();
});
