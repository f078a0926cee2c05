/*
 * Waits until the app shows any letter or digit.
 */
import { journey } from "./support/journey";

journey("opens the app", async ({ page }) => {
  await page.getByText(/\w/).first().waitFor();
});
