/*
 * Walks through the list of bank accounts, the change of an existing one and the form for a new
 * one, using an account that already has a "Household" entry.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const bankAccountScenes: Readonly<Record<string, Scene>> = {
  bank_accounts: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page, "demo-history");
      await openPage("BankAccountsPage");
      await text(page, "Household").waitFor();
      await take("list");
      await button(page, "Change bank account: Household").click();
      await text(page, "Another bank or number?").waitFor();
      await take("change");
      await button(page, "Back").click();
      await button(page, "Add an account").click();
      await text(page, "Account number").waitFor();
      await page.getByRole("textbox", { name: "Account number" }).fill("4817 2290 0031");
      await button(page, "Save").click();
      await take("new");
      // Nothing is reopened after "new", so this picture shows the same form squeezed into 320
      // pixels.
      await page.setViewportSize({ width: 320, height: 568 });
      await take("new_narrow");
    },
  },
};
