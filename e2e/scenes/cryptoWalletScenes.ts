import { button, text } from "../support/find";
import { inviteWallet } from "../support/inviteWallet";
import type { Scene } from "./Scene";

export const cryptoWalletScenes: Readonly<Record<string, Scene>> = {
  crypto_wallet: {
    async play({ page, world, openPage, take }) {
      const tessaro_wallet_app_android_url = "https://wallet.example/android";
      const wallet_connect = { enabled: true, tessaro_wallet_app_android_url };
      world.settings.site.change({ features: { wallet_connect } });
      await page.reload();
      await openPage("LoginPage");
      await button(page, "Connect wallet").waitFor();
      await take("start");
      await button(page, "Connect wallet").click();
      await button(page, "Open wallet").waitFor();
      await take("invitation");
      await inviteWallet(page, "Refuse");
      await text(page, "You declined").waitFor();
      await take("declined");
      await button(page, "OK").click();
      await button(page, "Connect wallet").click();
      await inviteWallet(page, "a new wallet");
      await button(page, "Log in with this wallet").waitFor();
      await take("connected");
      await button(page, "Log in with this wallet").click();
      await button(page, "Open an account").waitFor();
      await take("unknown");
    },
  },
};
