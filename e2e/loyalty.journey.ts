/*
 * Logs in a player for whom one bet is enough to reach a new level. The level is announced in a
 * message, and the loyalty page has to agree with it, including the points to the next one.
 */
import { betOnDraw } from "./support/betOnDraw";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a bet brings a new level", async (app) => {
  const { page, openPage } = app;
  await openPage("LoginPage");
  await logIn(page, "demo-loyal");
  await text(page, "500.00 €").waitFor();
  // The bet's result comes first, then the new level.
  await betOnDraw(app);
  await text(page, "Your new level: Gold 7").waitFor();
  await button(page, "OK").click();
  // Opened only after the message is closed, to compare the page with what was announced.
  await openPage("LoyaltyV2Page", { place: "menu" });
  await page.getByRole("heading", { name: "Gold 7" }).waitFor();
  await text(page, "1 000 XP to Gold 8").waitFor();
});
