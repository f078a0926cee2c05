import { expect } from "vitest";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey(
  "a stream goes on while the player moves, and back to its game",
  async ({ page, world, openPage }) => {
    const { item } = world.sport.find(1, "live");
    world.sport.store.change(item, { video_provider: 1 });
    await openPage("GamePage", { gameId: item.id });
    // Nobody draws this game: the scoreboard comes in place of the picture, and the button moves.
    await page.getByRole("button", { name: "Scoreboard", expanded: true }).waitFor();
    await button(page, "Watch").click();
    const stream = page.frameLocator("iframe").locator("canvas");
    await stream.waitFor();
    const large = await page.locator("iframe").boundingBox();
    await button(page, "Back").click();
    await button(page, "Back to the game").waitFor();
    await stream.waitFor();
    expect((await page.locator("iframe").boundingBox())?.width).toBeLessThan(large?.width ?? 0);
    // The page around it can be used.
    await tab(page, "Home").click();
    await button(page, "Back to the game").click();
    await button(page, "Stop the stream").click();
    await button(page, "Watch").waitFor();
    expect(await stream.count()).toBe(0);
  },
);

journey("swiped cards are in the betslip", async ({ page, openPage }) => {
  await openPage("SwipeCardsPage", { place: "menu" });
  await button(page, "Add").click();
  await text(page, "Betslip: 1 selection").waitFor();
});
