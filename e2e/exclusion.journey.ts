/*
 * Checks that players who exclude themselves, or take a break, stay locked out whichever way they
 * come back. One journey drops the connection at the moment of the command and then logs in
 * afresh; the other takes the long way through closing the account and then visits further pages.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("who excludes themselves while the connection drops stays out", async (app) => {
  const { page, openPage, world } = app;
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await openPage("SelfExclusionPage");
  await text(page, "6 months").click();
  await button(page, "Exclude me").click();
  const command = "set_client_self_exclusion";
  // Added between the button on the page and the one in the dialog, because it's the second that
  // sends the command.
  world.faults.add({ kind: "break", moment: "during", command, frames: 1 });
  await page.getByRole("alertdialog").getByRole("button", { name: "Exclude me" }).click();
  await text(page, "You locked your account").waitFor();

  // A fresh start and a new login show that the exclusion holds in the backend, and isn't just
  // something this page remembers.
  await page.reload();
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "You locked your account").waitFor();
});

journey(
  "on the way to closing the account, a break is enough: no page invites back",
  async (app) => {
    const { page, openPage } = app;
    await button(page, "Log in").click();
    await logIn(page);
    await text(page, "250.50 €").waitFor();
    await openPage("PermanentExclusionInfoPage");
    await button(page, "Go on").click();
    await button(page, "Yes, go on").click();
    await button(page, "No, for good").click();
    await text(page, "I want a break").click();
    await button(page, "Take a break").click();
    await text(page, "1 week").click();
    await button(page, "Take this break").click();
    await button(page, "Begin my break").click();
    await text(page, "Your break has begun").waitFor();
    await openPage("LimitsPage");
    await text(page, "You locked your account").waitFor();
    await openPage("ExpandedCouponPage");
    // The limits page opened before can still be in the document with the same words. Playwright
    // refuses to wait for a locator that finds several elements, so the last one is taken.
    await text(page, "You locked your account").last().waitFor();
    // The comparison is with the whole list: exactly one text may begin with "Log in", and none
    // with "Join".
    expect(await page.getByText(/^(Log in|Join)/).allTextContents()).toEqual(["Log in"]);
  },
);
