/*
 * A guest finds the way around the app here: through games and prices, the search for markets,
 * regions and competitions, the main tabs and a long list. No journey logs in. Several of them
 * check what stays or comes back, such as the list below a page that is still loading, or the
 * scroll position after a search.
 */
import { setTimeout } from "node:timers/promises";
import { expect } from "vitest";
import { button, buttonOf, tab, text } from "./support/find";
import { holdRequests } from "./support/holdRequests";
import { journey } from "./support/journey";

journey("from the live games to a price, and back", async ({ page, world }) => {
  const game = world.sport.find(1, "live");
  game.setPrices("P1XP2", 2, 3.4, 4);
  await buttonOf(page, game.teams[0].name).click();
  // Waits for the game's page: until it has loaded, the list of games stays visible, with the same
  // prices.
  await button(page, "Search markets").waitFor();
  await button(page, "Draw 3.40").waitFor();
  // The price moves while the page is open, and the button has to follow without a reload.
  game.setPrices("P1XP2", 2, 3.45, 4);
  await button(page, "Draw 3.45").click();
  const picked = page.locator("[aria-pressed=true]", { hasText: "Draw" });
  // A second tap on a picked price takes it out again. The locator matches pressed buttons only,
  // so it finds nothing once the pick is gone, even though the price itself is still shown.
  await picked.click();
  await picked.waitFor({ state: "detached" });

  await button(page, "Search markets").click();
  await page.getByRole("textbox", { name: "Search" }).fill("both teams");
  await text(page, /1 found$/).waitFor();
  await text(page, "Match result").waitFor({ state: "hidden" });
  await button(page, /^Yes/).click();

  await button(page, "Back").click();
  await tab(page, "Live").waitFor();
});

journey("the list stays until a game's page is there, and two taps open one", async (app) => {
  const { page, world } = app;
  const { name } = world.sport.find(1, "live").teams[0];
  // The code of the game's page is held back until `loadPage` is called, which gives the second
  // tap time to hit the list. This has to be set up before the first tap asks for it.
  const loadPage = await holdRequests(page, /\/GamePage-/);
  const game = buttonOf(page, name);
  // The position is read beforehand, because the second tap goes to bare coordinates. A tap
  // through the locator would first wait for the button to be ready, and might come too late.
  const place = (await game.boundingBox())!;
  await game.click();
  await page.mouse.click(place.x + 20, place.y + 20);
  expect(await text(page, name).isVisible()).toBe(true);
  loadPage();
  await button(page, "Search markets").waitFor();
  // One step back has to be enough. Had both taps opened a page, the second one would still cover
  // the tabs.
  await button(page, "Back").click();
  await tab(page, "Live").waitFor();
});

journey("upcoming games by region and competition", async ({ page }) => {
  await tab(page, "Sport").click();
  await button(page, /^Northern Isles/).click();
  await button(page, /^Coastal League/).click();
  await button(page, /^X /).waitFor();
  await page.getByRole("button", { name: / – / }).filter({ visible: true }).first().click();
  await text(page, "Match result").waitFor();
});

journey("each main tab opens", async ({ page }) => {
  for (const name of ["Home", "Sport", "Casino", "My bets", "Live"]) {
    await tab(page, name).click();
    // The tab can be found before the tap as well, so its selected state is what proves that it
    // opened.
    await page.getByRole("tab", { name, exact: true, selected: true }).waitFor();
  }
});

journey("a list stays where the player left it", async ({ page }) => {
  await tab(page, "Casino").click();
  await tab(page, "All").click();
  const first = text(page, "Copper Comet");
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await first.hover();
  // While the list is loading, there is nothing to scroll.
  while ((await first.count()) > 0) {
    await page.mouse.wheel(0, 3000);
    await setTimeout(100);
  }
  await button(page, "Search").click();
  await button(page, "Back").click();
  await tab(page, "All").waitFor();
  // Waits, since a wrong scroll position would only be restored after a moment.
  await setTimeout(500);
  // The list drops rows that are far out of sight. If it had jumped back to the top, its first
  // game would be there again.
  expect(await first.count()).toBe(0);
});
