/*
 * The journey writes a first bet straight into the test world instead of using the slip, then
 * follows the achievement that this brings over the live game to its page. The final check on the
 * achievements list depends on that visit, so the order of the steps matters.
 */
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("an achievement slides in over a live game, and is opened", async (app) => {
  const { page, world, openPage } = app;
  await openPage("LoginPage");
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await openPage("GamePage", { gameId: world.sport.find(1, "live").item.id });
  await text(page, "Match result").waitFor();
  // The player's first bet is accepted.
  world.players.get("demo")?.bets.set(1, { id: 1 });
  await text(page, "Off the mark").click();
  await text(page, "Congratulations!").waitFor();
  await button(page, "Back").click();
  await text(page, "Match result").waitFor();
  await openPage("AchievementsPage");
  await text(page, "4/12").waitFor();
  // The opened achievement no longer counts as new.
  await text(page, /^UNLOCKED$/).waitFor({ state: "detached" });
});
