/*
 * One account is followed from its creation to its removal, and is found by the name it has at
 * that moment: the bank's at first, its own after the change.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a bank account is added, changed and removed", async ({ page, openPage }) => {
  await openPage("LoginPage");
  await logIn(page, "demo-history");
  await text(page, "800.00 €").waitFor();
  await openPage("BankAccountsPage");
  await button(page, "Add an account").click();
  await button(page, /^Bank/).click();
  await text(page, "Tidewater Bank").click();
  await page.getByRole("textbox", { name: "Account number" }).fill("7700 1234");
  await page.getByRole("textbox", { name: "Branch" }).fill("12");
  await button(page, "Save").click();
  await text(page, "7700 1234").waitFor();
  // With this account saved, no further one can be added. The check doesn't wait, so the number
  // has to be on the page first.
  expect(await button(page, "Add an account").isDisabled()).toBe(true);

  await button(page, "Change bank account: Tidewater Bank").click();
  await page.getByRole("textbox", { name: "What you call it" }).fill("Rainy days");
  await button(page, "Save").click();
  await button(page, "Remove: Rainy days").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Remove" }).click();
  await text(page, "Rainy days").waitFor({ state: "detached" });
  // The player's other account has to survive the removal.
  await text(page, "Household").waitFor();
});
