/*
 * Two walks through the app as someone without an account, each calling take at the moments worth
 * a picture. One stops at the bank page; the other opens the registration with the wallet
 * connection switched on and follows a wallet as far as opening an account.
 */
import { registrationForms } from "../../sandbox/features/registration/forms";
import { inviteWallet } from "../support/cryptoWallet";
import { button } from "../support/find";
import { openBankPage } from "../support/openBankPage";
import { openRegistration } from "../support/openRegistration";
import type { Scene } from "./Scene";

export const newcomerScenes: Readonly<Record<string, Scene>> = {
  registration_bank: {
    async play(app) {
      const bank = await openBankPage(app);
      await bank.getByText("I’m Noor Vermeel").waitFor();
      await app.take("start");
    },
  },

  registration_wallet: {
    async play(app) {
      const { page, take } = app;
      const features = { wallet_connect: { enabled: true } };
      await openRegistration(app, { ...registrationForms.short, features });
      await button(page, "Connect wallet").scrollIntoViewIfNeeded();
      await take("start");
      await button(page, "Connect wallet").click();
      await inviteWallet(app, "a new wallet");
      await button(page, "Open an account with this wallet").hover();
      // A wheel event scrolls whatever lies under the pointer, which is why the hover comes first.
      // It doesn't wait for the scrolling to end, so a pause follows.
      await page.mouse.wheel(0, 900);
      await page.waitForTimeout(300);
      await take("connected");
    },
  },
};
