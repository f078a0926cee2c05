import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a guest joins a promotion, logs in on the way, and leaves it again", async ({ page }) => {
  await button(page, "Menu").click();
  await text(page, "Promotions").click();
  await button(page, "Three games, one free bet").click();
  await page.frameLocator("iframe").getByText("Combine three or more football games").waitFor();
  await button(page, "Take part").click();
  await logIn(page);
  // Joins without another tap: the player wanted to before having to log in.
  await button(page, "Leave this promotion").waitFor();
  // At first, the button ignores taps: they may have been meant for "Take part".
  await page.waitForTimeout(1000);
  await button(page, "Leave this promotion").click();
  await button(page, "Take part").waitFor();
});
