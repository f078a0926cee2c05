/*
 * Tries a wallet login on a small screen while the relay is unreachable, then again once it
 * answers, and breaks the relay's connections before the signature. Marks and pictures of the
 * stages go to `/tmp`.
 */
import { appendFileSync } from "node:fs";
import { enableWallets, inviteWallet } from "./support/cryptoWallet";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
/**
 * Appends, so the times of earlier runs stay in the log.
 */
const mark = (n: unknown) => appendFileSync("/tmp/cw.log", `${n} ${Math.round(performance.now())}\n`);

journey("zz relay away", async (app) => {
  const { page, world } = app;
  await enableWallets(app);
  await page.setViewportSize({ width: 320, height: 568 });
  await button(page, "Log in").click();
  const fault = { kind: "refuse", path: "/wallet-relay", code: 500 } as const;
  world.faults.add({ kind: "drop", path: "/wallet-relay", way: "in" } as never);
  mark("start");
  await button(page, "Ethereum").click();
  await text(page, "Ambrin Mainnet").click();
  await page.screenshot({ path: "/tmp/cw-small.png" });
  await button(page, "Connect wallet").click();
  // The app may take long to give up on the relay, hence up to a minute.
  await text(page, "can’t be reached").waitFor({ timeout: 60000 });
  mark("told");
  // The second try needs a working relay, so the fault goes first.
  world.faults.clear?.();
  mark(JSON.stringify(Object.keys(world.faults)));
  await button(page, "OK").click();
  await button(page, "Connect wallet").click();
  await inviteWallet(app, "wallet of demo");
  mark("connected");
  // The relay breaks while the wallet is connected.
  for (const line of (world as never as { sideSockets: Map<string, { lines: Set<{ close(): void }> }> }).sideSockets.get("/wallet-relay")!.lines) line.close();
  // Leaves the app a moment to react to the closed connections before the login goes on.
  await page.waitForTimeout(300);
  await page.screenshot({ path: "/tmp/cw-small2.png" });
  await button(page, "Log in with this wallet").click();
  await text(page, "250.50 €").waitFor();
  mark("in");
});
