/*
 * Follows one deposit through the provider's page in a frame, first refused for an empty account,
 * then tried again and paid.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const paymentPageScenes: Readonly<Record<string, Scene>> = {
  payment_page: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").click();
      await button(page, /Velmo/).click();
      // Hidden fields can carry the same label, and fill accepts just one match, so those out of
      // sight are filtered out.
      await page.getByLabel("Amount").filter({ visible: true }).fill("50");
      await button(page, /^Deposit 50/).click();
      // The frame is looked up afresh at each use, so this also works for the second try.
      const provider = page.frameLocator("iframe");
      // Without exact, "Pay" would also match "Pay with an empty account", and two matches make
      // the wait fail.
      await provider.getByText("Pay", { exact: true }).waitFor();
      await take("question");
      await provider.getByText("Pay with an empty account").click();
      await text(page, "Deposit failed").waitFor();
      await take("refused");
      await button(page, "OK").click();
      await provider.getByText("Try again").click();
      await provider.getByText("Pay", { exact: true }).click();
      await text(page, "Deposit received").waitFor();
      await take("paid");
    },
  },
};
