import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn, logOut } from "./support/logIn";

journey("a login lasts until the player logs out", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();

  await page.reload();
  await text(page, "250.50 €").waitFor();

  await logOut(page);
  await button(page, "Join").waitFor();

  await page.reload();
  await button(page, "Join").waitFor();
});

journey("a wrong password is told, and the right one still helps", async ({ page }) => {
  await button(page, "Log in").click();
  await logIn(page, "demo", "dema");
  await text(page, "The username or password isn't right.").waitFor();
  await button(page, "OK").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
});
