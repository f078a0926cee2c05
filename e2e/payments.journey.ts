/*
 * Pays in and checks the result on both sides: the page's texts and balance, and the movements
 * stored in the sandbox. The first journeys cover a newcomer with a bet waiting, a refusal, a
 * cancellation and a bank page outside the app. The last two slow down or hold back answers, and
 * record whether anything on the page moves meanwhile. In those, the recording has to start before
 * the step that might move something.
 */
import type { Page } from "playwright-core";
import { expect } from "vitest";
import { registrationForms } from "../sandbox/features/registration/forms";
import { button, text } from "./support/find";
import { holdAnswers } from "./support/holdAnswers";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { restart } from "./support/restart";
import { slowDown } from "./support/slowDown";
import { watchMoves } from "./support/watchMoves";

/** Starts as a guest: logs in, and orders a deposit. */
async function deposit(page: Page, method: RegExp, account?: string) {
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await button(page, "Deposit").click();
  await button(page, method).click();
  // Narrowed to the field in view, since `fill` throws if the label matches more than one element.
  await page.getByLabel("Amount").filter({ visible: true }).fill("50");
  if (account) await page.getByLabel("Account number").filter({ visible: true }).fill(account);
  await button(page, /^Deposit 50/).click();
}

journey("a guest joins and pays in from the betslip, which is still there", async (app) => {
  const { page, world, openPage } = app;
  world.settings.site.change(registrationForms.short);
  await restart(page);
  const game = world.sport.find(1, "live");
  // The second price is the draw's, and gives the button "Draw 3.40" its label.
  game.setPrices("P1XP2", 2, 3.4, 4);
  await openPage("GamePage", { gameId: game.item.id });
  await button(page, "Draw 3.40").click();
  await openPage("ExpandedCouponPage");
  await page.getByLabel("Stake: Draw").fill("10");
  await button(page, "Log in to bet").click();
  await text(page, "Open an account").click();
  await page.getByRole("textbox", { name: "Email" }).fill("anna@post.example");
  await page.getByRole("textbox", { name: "Password" }).fill("Password1");
  await page.getByRole("checkbox").first().click();
  await button(page, "Open my account").click();
  await button(page, "Make a deposit").click();
  await button(page, /card/).click();
  // Without `exact`, "50" would also match any name that merely contains it, such as "150" or
  // "500".
  await page.getByRole("radio", { name: "50", exact: true }).click();
  await button(page, /^Deposit 50/).click();
  await page.frameLocator("iframe").getByText("Pay", { exact: true }).click();
  await text(page, "Deposit received").waitFor();
  await button(page, "OK").click();
  // The label still has the stake of 10 typed as a guest, before the registration and the deposit.
  await button(page, "Place bet 10.00 €").click();
  await text(page, "Bet accepted").waitFor();
});

journey("a deposit that is refused, then paid", async ({ page, world }) => {
  await deposit(page, /Velmo/);
  // A frame locator is resolved anew at each use, so this one also works for the provider's page
  // after the first attempt has failed.
  const provider = page.frameLocator("iframe");
  // The fields for the provider's page arrived unchanged.
  await provider.getByText("Rivolo & friends asks").waitFor();
  await provider.getByText("Pay with an empty account").click();
  await text(page, "Deposit failed").waitFor();
  await button(page, "OK").click();

  await provider.getByText("Try again").click();
  await provider.getByText("Pay", { exact: true }).click();
  await text(page, "Deposit received").waitFor();
  await button(page, "OK").click();
  // 250.50 and the deposit of 50 make 300.50, so the refused attempt added nothing.
  await text(page, "300.50 €").waitFor();
  // The array's length has to match as well: a movement left by the refused attempt would fail
  // this.
  expect(world.players.get("demo")?.movements).toMatchObject([{ amount: 50 }]);
});

journey("a deposit that the player cancels", async ({ page, world }) => {
  await deposit(page, /card/);
  const provider = page.frameLocator("iframe");
  await provider.getByText("Cancel").click();
  await provider.getByRole("heading", { name: "Cancelled" }).waitFor();
  await button(page, "Back").click();
  // The form is still there, for another payment method.
  await button(page, /^Deposit 50/).waitFor();
  expect(world.players.get("demo")?.movements).toEqual([]);
});

journey("a deposit in the browser outside, which outlives the app", async ({ page, world }) => {
  // Starts listening before the deposit begins. If it were awaited afterwards, the popup could
  // open unnoticed.
  const [bank] = await Promise.all([
    // The popup only opens after the login and the form, hence the long timeout.
    page.waitForEvent("popup", { timeout: 120_000 }),
    deposit(page, /Orrin/, "DE89370400440532013000"),
  ]);
  await bank.getByText("Pay", { exact: true }).click();
  // The link is read, not clicked, because it has to open in the app's page and not in the bank's.
  const back = await bank.getByRole("link", { name: "Back to the shop" }).getAttribute("href");
  // Drops what the app had in memory while the player was at the bank. The new balance shows
  // before the link is followed, so it doesn't depend on the way back.
  await page.reload();
  await text(page, "300.50 €").waitFor();
  // The function runs in the browser and can't see `back`, which is therefore passed as an
  // argument. A missing attribute would be null, hence the fallback.
  await page.evaluate((link) => window.rivolo?.openLink(link ?? ""), back);
  await text(page, "Deposit received").waitFor();
  expect(world.players.get("demo")?.movements).toMatchObject([{ amount: 50 }]);
});

journey("ways to pay stand still, however slow the answers", async ({ page, world, openPage }) => {
  await openPage("LoginPage");
  await logIn(page, "demo-bonus");
  await button(page, "Menu").waitFor();
  // Comes after the login, so only the pages opened from here on get slow answers.
  slowDown(world, 400);
  const readMoves = await watchMoves(page);
  await openPage("WithdrawalPage");
  await button(page, /^Velmo/).waitFor();
  await openPage("DepositPage", { balance: "sport" });
  await button(page, /^Velmo/).waitFor();
  await openPage("WalletsPage");
  await button(page, "Deposit").waitFor();
  expect(await readMoves()).toEqual([]);
});

journey("ways to pay don't wait for bonuses, which come when nobody looks", async (app) => {
  const { page, world, openPage } = app;
  await openPage("LoginPage");
  await logIn(page, "demo-bonus");
  await button(page, "Menu").waitFor();
  // Has to be in place before the reload, which makes the app ask again.
  const tellBonuses = holdAnswers(world, "get_bonus_details");
  // After the reload, the app has to load the bonuses again, and gets them late.
  await page.reload();
  await openPage("DepositPage", { balance: "sport" });
  await button(page, /^Velmo/).waitFor();
  const readMoves = await watchMoves(page);
  // `isVisible` answers at once without waiting, so this describes the page while the bonuses are
  // still held back.
  expect(await button(page, "Claim").isVisible()).toBe(false);
  tellBonuses();
  // There is nothing to wait for when something must not appear, so the answer gets a second to do
  // its harm.
  await page.waitForTimeout(1000);
  expect(await button(page, "Claim").isVisible()).toBe(false);
  expect(await readMoves()).toEqual([]);
  await openPage("SettingsPage");
  await page.getByRole("heading", { name: "Settings" }).waitFor();
  await page.waitForTimeout(1000);
  // The bonuses came while the deposit page was in view and were kept out of it. Now that the
  // player has been elsewhere, they may show.
  await page.goBack();
  await button(page, "Claim").waitFor();
});
