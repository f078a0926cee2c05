import type { Page } from "playwright-core";
import { button } from "./find";

/** Follows the invitation on the screen in the sandbox's wallet, which then does as it's told. */
export async function inviteWallet(page: Page, choice: string) {
  const [wallet] = await Promise.all([
    page.waitForEvent("popup"),
    button(page, "Open wallet").click(),
  ]);
  await wallet.getByText(choice).click();
  await wallet.getByText("Go back to the app").waitFor();
  await wallet.close();
}
