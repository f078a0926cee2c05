/*
 * Walks through the sport pages twice: a game disappears under a filter and returns after the
 * reset, then the way leads from one competition to another of the same group. Waiting takes the
 * place of assertions, as a wait that times out fails the journey.
 */
import { button, buttonOf, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey("a filter hides games without a stream until it is reset", async ({ page, world }) => {
  const game = [...world.sport.games].find(
    ({ isLive, sport, item }) => isLive && sport.id === 1 && !item.fields.video_provider,
  );
  if (!game) throw new Error("Every live game has a stream");
  const card = buttonOf(page, game.teams[0].name);
  await card.waitFor();
  await button(page, "Filter").click();
  await page.getByRole("checkbox", { name: "With video" }).click();
  await button(page, "Show games").click();
  // An element that never existed counts as hidden, too, so the wait for the card before the
  // filter is what gives this one its meaning.
  await card.waitFor({ state: "hidden" });
  await button(page, "Filter").click();
  await button(page, "Reset").click();
  await button(page, "Show games").click();
  await card.waitFor();
});

journey("from a competition to its neighbour", async ({ page }) => {
  await tab(page, "Sport").click();
  await button(page, /^Northern Isles/).click();
  await button(page, /^Coastal League/).click();
  await page.getByRole("link", { name: /Northern Isles/ }).click();
  await button(page, /^Lantern Cup/).click();
  await text(page, "Lantern Cup").waitFor();
  await button(page, /^X /).waitFor();
});
