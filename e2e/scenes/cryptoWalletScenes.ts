/*
 * Connects a crypto wallet from the login page: the first invitation is declined, the second
 * accepted by a wallet without an account. The wallets must be enabled before the login page is
 * opened.
 */
import { enableWallets, inviteWallet } from "../support/cryptoWallet";
import { button, text } from "../support/find";
import type { Scene } from "./Scene";

export const cryptoWalletScenes: Readonly<Record<string, Scene>> = {
  crypto_wallet: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await enableWallets(stage, {
        tessaro_wallet_app_android_url: "https://wallet.example/android",
      });
      await openPage("LoginPage");
      await button(page, "Connect wallet").waitFor();
      await take("start");
      await button(page, "Connect wallet").click();
      await button(page, "Open wallet").waitFor();
      await take("invitation");
      // Answers the invitation from the wallet's side; the second argument decides how it ends.
      await inviteWallet(stage, "Refuse");
      await text(page, "You declined").waitFor();
      await take("declined");
      await button(page, "OK").click();
      // Starts over with a new invitation, as the declined one is finished.
      await button(page, "Connect wallet").click();
      await inviteWallet(stage, "a new wallet");
      await button(page, "Log in with this wallet").waitFor();
      await take("connected");
      await button(page, "Log in with this wallet").click();
      await button(page, "Open an account").last().waitFor();
      await take("unknown");
    },
  },
};
