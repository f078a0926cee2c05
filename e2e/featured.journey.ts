/*
 * Goes from the highlights to the full list of recommended games, picks a price there and returns.
 * The pattern for the price takes a button whose name ends like "2.45".
 */
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey("from the highlights to all recommended games and a price, and back", async ({ page }) => {
  await tab(page, "Sport").click();
  const highlights = page.getByRole("radio", { name: "Highlights" });
  await highlights.click();
  await page.getByTestId("CustomCarouselSlider_VIEW_ALL_BUTTON_(Recommended)").click();
  await text(page, "Match result").waitFor();
  await button(page, /\d\.\d\d$/).click();
  await page.locator("[aria-pressed=true]").filter({ visible: true }).waitFor();
  await button(page, "Back").click();
  // Both conditions have to hold for the same element: the radio is "Highlights", and it's still
  // the chosen one after the way back.
  await highlights.and(page.locator("[aria-checked=true]")).waitFor();
});
