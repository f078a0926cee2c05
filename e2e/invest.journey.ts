/*
 * Invests in an offer and sells a part of it back, checking the sums on the page and in the
 * backend's movements. 100.10 leaves 150.40 of the 250.50 at the start; selling 10.10 pays out
 * 9.60 and leaves 90.00 invested.
 */
import { expect } from "vitest";
import { button, buttonOf, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a player invests, and sells a part of it back", async ({ page, world, openPage }) => {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await openPage("InvestBookPage");
  await button(page, "Offers").click();
  await button(page, "Orrin Living").click();
  await buttonOf(page, "Vineyard Terrace").click();
  await button(page, "Invest").click();
  await page.getByLabel("Amount Vineyard Terrace").fill("100.10");
  await button(page, /^Invest.100\.10 €/).click();
  await text(page, "150.40 €").waitFor();
  await openPage("ActiveInvestmentsPage");
  await button(page, "Sell back").click();
  await text(page, "A part").click();
  // Exact, since "Amount" alone would also find the field "Amount Vineyard Terrace" if that page
  // is still in the document.
  await page.getByLabel("Amount", { exact: true }).fill("10.10");
  await text(page, "9.60 €").waitFor();
  await button(page, "Sell back").click();
  await button(page, "OK").click();
  await text(page, "90.00 €").waitFor();
  const amounts = world.players.get("demo")?.movements.map(({ amount }) => amount);
  // The whole list is compared, so a payment made twice, or any further movement, would fail here.
  // Money spent is negative, money received positive.
  expect(amounts).toEqual([-100.1, 9.6]);
});
