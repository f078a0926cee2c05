/*
 * Checks that a win announced while the player looks at My bets leads back to that page,
 * refreshed, instead of opening it again. The journey prepares both sides: it changes the
 * sandbox's world directly, and taps in the page.
 */
import { expect } from "vitest";
import { button, tab, text } from "./support/find";
import { giveBets } from "./support/giveBets";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { restart } from "./support/restart";

journey("a win leads back to the bets that are open already", async ({ page, world, openPage }) => {
  const dud_win_notifications = { visible: true, defaultValue: true };
  // Set before the restart and the login, so the whole session runs with the feature on.
  world.settings.site.change({ features: { dud_win_notifications } });
  await restart(page);
  const player = world.players.get("demo")!;
  const { several } = giveBets(world);
  await openPage("LoginPage");
  await logIn(page);
  await tab(page, "My bets").click();
  await button(page, "Multiple").click();
  await text(page, "5 selections").waitFor();
  player.change({ dud_settlement: { [several]: { state: 3, win_amount: 94 } } });
  world.push();
  await text(page, "94.00 €").waitFor();
  // A bet placed meanwhile is listed, too.
  player.bets.set(7, { ...player.bets.get(several), id: 7 });
  await button(page, "Open My bets").click();
  await text(page, /^ID 7$/).waitFor();
  // A "Back" button would mean that My bets lies on top of another page.
  expect(await button(page, "Back").count()).toBe(0);
});
