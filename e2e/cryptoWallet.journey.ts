import type { Page } from "playwright-core";
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import type { OpenApp } from "./support/openApp";

/** Opens the login and follows its invitation in the sandbox's wallet, which then does as it's told. */
async function connectWallet({ page, world }: OpenApp, choice: string) {
  world.settings.site.change({ features: { wallet_connect: { enabled: true } } });
  await page.reload();
  await button(page, "Log in").click();
  await invite(page, choice);
}

async function invite(page: Page, choice: string) {
  await button(page, "Connect wallet").click();
  const [wallet] = await Promise.all([
    page.waitForEvent("popup"),
    button(page, "Open wallet").click(),
  ]);
  await wallet.getByText(choice).click();
  await wallet.getByText("Go back to the app").waitFor();
  await wallet.close();
}

journey("a player comes in with a crypto wallet", async (app) => {
  const { page } = app;
  await connectWallet(app, "Refuse");
  await text(page, "You declined in your wallet.").waitFor();
  await button(page, "OK").click();

  await invite(page, "never sign");
  await button(page, "Log in with this wallet").click();
  await text(page, "You declined in your wallet.").waitFor();
  await button(page, "OK").click();
  await button(page, "Disconnect the wallet").click();

  await invite(page, "wallet of demo");
  await button(page, "Log in with this wallet").click();
  await text(page, "250.50 €").waitFor();
  expect(app.world.players.get("demo")?.token).not.toBe("");
});
