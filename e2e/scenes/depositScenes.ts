import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const depositScenes: Readonly<Record<string, Scene>> = {
  deposit_methods: {
    async play({ page, openPage, take }) {
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "Log in first").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "Velmo Wallet").waitFor();
      await take("list");
      await openPage("WalletPage");
      await text(page, "Velmo Wallet").waitFor();
      await take("wallet");
    },
  },
  deposit_form: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "Credit or debit card").click();
      await button(page, "Deposit").waitFor();
      await take("empty");
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await take("filled");
      await page.goBack();
      await text(page, "Tolvi coins").click();
      await page.getByRole("radio", { name: "50", exact: true }).click();
      await take("taxed");
      await button(page, /^Deposit/).click();
      await text(page, "Deposit received").waitFor();
      await take("done");
    },
  },
};
