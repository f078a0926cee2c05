import { expect } from "vitest";
import { button, text } from "./support/find";
import { inviteWallet } from "./support/inviteWallet";
import { journey } from "./support/journey";

journey("a player comes in with a crypto wallet", async ({ page, world }) => {
  world.settings.site.change({ features: { wallet_connect: { enabled: true } } });
  await page.reload();
  await button(page, "Log in").click();

  await button(page, "Connect wallet").click();
  await inviteWallet(page, "never sign");
  await button(page, "Log in with this wallet").click();
  await text(page, "You declined in your wallet.").waitFor();
  await button(page, "OK").click();
  await button(page, "Disconnect the wallet").click();

  await button(page, "Connect wallet").click();
  await inviteWallet(page, "wallet of demo");
  await button(page, "Log in with this wallet").click();
  await text(page, "250.50 €").waitFor();
  expect(world.players.get("demo")?.token).not.toBe("");
});
