/*
 * Tests that search keeps its text and results while a game is open, and that a suggestion fills
 * the field. It takes the team names from a live game of the sandbox, so the expected result
 * follows its data.
 */
import { expect } from "vitest";
import { button, buttonOf, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey("type, open a game, come back to the same results", async ({ page, world }) => {
  const game = world.sport.find(1, "live");
  const [home, away] = game.teams.map(({ name }) => name);
  await button(page, "Search").click();
  await text(page, "Popular games").waitFor();
  // Earlier pages may stay in the document, so only visible fields count and the last of them is
  // taken.
  const field = page.getByRole("textbox", { name: "Search" }).filter({ visible: true }).last();
  await field.pressSequentially(home ?? "", { delay: 30 });
  // The number in brackets appears with the results: "Sport (3)" matches, a plain "Sport" doesn't.
  await tab(page, /^Sport \(\d+\)$/).waitFor();
  const found = buttonOf(page, `${home} – ${away}`);
  await found.click();
  await text(page, "Match result").waitFor();
  await button(page, "Back").click();
  await found.waitFor();
  expect(await field.inputValue()).toBe(home);

  await button(page, "Clear").click();
  await button(page, /^Coastal League/).click();
  await found.waitFor();
  expect(await field.inputValue()).toBe("Coastal League");
});
