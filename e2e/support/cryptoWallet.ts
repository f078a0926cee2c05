import type { JsonObject } from "../../src/core/backend/protocol";
import { button } from "./find";
import type { OpenApp } from "./openApp";
import { restart } from "./restart";

/** Restarts the app on a site with login by crypto wallet. */
export async function enableWallets({ page, world }: OpenApp, more: JsonObject = {}) {
  world.settings.site.change({ features: { wallet_connect: { enabled: true, ...more } } });
  await restart(page);
}

/**
 * Opens the app's link in the sandbox's wallet, and presses the wallet's button with the text `choice`.
 */
export async function inviteWallet({ page }: OpenApp, choice: string) {
  const [wallet] = await Promise.all([
    page.waitForEvent("popup"),
    button(page, "Open wallet").click(),
  ]);
  await wallet.getByText(choice).click();
  await wallet.getByText("Go back to the app").waitFor();
  await wallet.close();
}
