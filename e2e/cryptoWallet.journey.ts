/*
 * Logs a player in with a simulated crypto wallet, first with one that declines to sign and then
 * with one that agrees. Both rounds take the same path: connect, invite the wallet, log in with
 * it.
 */
import { expect } from "vitest";
import { enableWallets, inviteWallet } from "./support/cryptoWallet";
import { button, text } from "./support/find";
import { journey } from "./support/journey";

journey("a player comes in with a crypto wallet", async (app) => {
  const { page, world } = app;
  await enableWallets(app);
  await button(page, "Log in").click();

  await button(page, "Connect wallet").click();
  await inviteWallet(app, "never sign");
  await button(page, "Log in with this wallet").click();
  await text(page, "You declined in your wallet.").waitFor();
  await button(page, "OK").click();
  // The wallet that declined is still connected after the message. Disconnecting it brings back
  // "Connect wallet", from which the second round starts.
  await button(page, "Disconnect the wallet").click();

  await button(page, "Connect wallet").click();
  await inviteWallet(app, "wallet of demo");
  await button(page, "Log in with this wallet").click();
  await text(page, "250.50 €").waitFor();
  expect(world.players.get("demo")?.token).not.toBe("");
});
