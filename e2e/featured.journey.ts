import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey("from the highlights to all that others bet on, and back", async ({ page }) => {
  await tab(page, "Sport").click();
  await page.getByRole("radio", { name: "Highlights" }).click();
  await page.getByTestId("CustomCarouselSlider_VIEW_ALL_BUTTON_(Popular bets)").click();
  await text(page, /% of bets$/).waitFor();
  const price = button(page, /\d\.\d\d$/);
  await price.click();
  await page.locator("[aria-pressed=true]").filter({ visible: true }).waitFor();
  await button(page, "Back").click();
  await page.getByRole("radio", { name: "Highlights", checked: true }).waitFor();
});
