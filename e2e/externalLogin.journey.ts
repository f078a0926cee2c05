/*
 * Switches to a brand whose login is a page in an iframe, fails there once and then succeeds. The
 * balance has to show up in the app itself, and again after a reload, so the login must have come
 * across from the frame and been kept.
 */
import { button, text } from "./support/find";
import { journey } from "./support/journey";

journey("players of some brands log in on the brand's own page", async ({ page }) => {
  await button(page, "Log in").waitFor();
  await page.evaluate(() => window.rivolo?.setBrand("orventesk_se"));
  await button(page, "Menu").click();
  await text(page, "Help").waitFor();
  await button(page, "Log in").click();
  const site = page.frameLocator("iframe");
  await site.getByLabel("Username").fill("demo");
  await site.getByLabel("Password").fill("dema");
  await site.getByRole("button", { name: "Log in" }).click();
  await site.getByText("That isn't right.").waitFor();
  await site.getByLabel("Password").fill("demo");
  await site.getByRole("button", { name: "Log in" }).click();
  await text(page, "250.50 €").waitFor();
  await page.reload();
  await text(page, "250.50 €").waitFor();
});
