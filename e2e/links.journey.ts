/*
 * Opens the app with links and messages, as a phone would, and checks where the player lands. A
 * link may have to wait for a login or a passcode, and a later one takes the place of an earlier
 * one. `openLink` hands them to the page through `window.rivolo`, which the app sets up as it
 * starts.
 */
import type { Page } from "playwright-core";
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { enterPasscode, setUpPasscode } from "./support/passcode";

/** Simulates a phone that opens the app with a link, as early as possible. */
async function openLink(page: Page, link: string) {
  // Right after a start or a reload `window.rivolo` may not exist yet. The `?.` in the next step
  // would then do nothing without an error, and the link would be lost.
  await page.waitForFunction(() => window.rivolo);
  await page.evaluate((link) => window.rivolo?.openLink(link), link);
}

journey("a guest follows a wallet link, logs in and arrives", async ({ page }) => {
  await openLink(page, "dud://app/wallet/deposit/");
  await text(page, "Log in first").waitFor();
  await page.getByRole("alertdialog").getByRole("button", { name: "Log in" }).click();
  await logIn(page);
  // The link wasn't given again after the login, so the app must have kept it to arrive at the
  // deposit.
  await text(page, "Saltbox voucher").waitFor();
  await button(page, "Back").click();
  await text(page, "250.50 €").waitFor();
});

journey("a guest who follows another link is asked no more about the first", async ({ page }) => {
  await openLink(page, "dud://app/wallet/deposit/");
  const question = text(page, "Log in first");
  await question.waitFor();
  await openLink(page, "dud://app/promos?slug=sport");
  await page.getByRole("heading", { name: "Promotions" }).waitFor();
  // The newer link has replaced the first, so its question has to go without an answer.
  await question.waitFor({ state: "hidden" });
});

journey("a link into a locked app opens once, after the passcode", async (app) => {
  const { page } = app;
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await setUpPasscode(app, "1234");

  await page.reload();
  // Both links come while the app is still starting. Just one may open after the passcode, and it
  // has to be the theme, not the results.
  await openLink(page, "dud://app/results/");
  await openLink(page, "dud://app/settings/theme/");
  await text(page, "Your passcode").waitFor();
  // By now the login is restored.
  await page.getByText("250.50 €").first().waitFor({ state: "attached" });
  // The list has to match completely, so a page that had opened behind the lock with a heading of
  // its own would fail here.
  expect(await page.getByRole("heading").allTextContents()).toEqual(["Your passcode"]);
  await enterPasscode(page, "1234");
  await page.getByRole("heading", { name: "Theme" }).waitFor();
  await button(page, "Back").click();
  // Only the last link was opened.
  await button(page, "Menu").waitFor();
});

journey("a message that reaches the open app leads where it says", async ({ page }) => {
  await button(page, "Log in").waitFor();
  // The message names two goals, "results" and the theme's address in `href`. The theme has to
  // open, so `href` wins.
  await page.evaluate(() =>
    window.rivolo?.receivePush({
      title: "Your theme is here",
      body: "Have a look",
      data: { notification_routes: "results", href: "settings/theme/" },
    }),
  );
  await text(page, "Your theme is here").click();
  await page.getByRole("heading", { name: "Theme" }).waitFor();
});
