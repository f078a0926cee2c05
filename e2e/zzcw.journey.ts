/*
 * Logs a player in with the sandbox's wallet, after two refusals at different stages.
 * `connectWallet` switches the feature on and makes the first invitation; `invite` repeats it
 * within the same login. The wallet's page opens as a popup and acts on the choice tapped there.
 */
import type { Page } from "playwright-core";
import { expect } from "vitest";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
/**
 * Prints the milliseconds since this module was loaded, so the marks add up over the whole run.
 */
const t0 = performance.now(); const mark = (n: string) => console.log(n, Math.round(performance.now()-t0));
import type { OpenApp } from "./support/openApp";

/** Opens the login and follows its invitation in the sandbox's wallet, which then does as it's told. */
async function connectWallet({ page, world }: OpenApp, choice: string) {
  world.settings.site.change({ features: { wallet_connect: { enabled: true } } });
  // The running app still has the settings from before the change.
  await page.reload();
  await button(page, "Log in").click(); mark("  await buttonpage Log inclick");
  await invite(page, choice);
}

async function invite(page: Page, choice: string) {
  await button(page, "Connect wallet").click(); mark("  await buttonpage Connect walletclick");
  await button(page, "Open wallet").waitFor(); mark("link"); mark("  await buttonpage Open walletwaitFor marklink");
  // Waits for the popup and taps at the same time, since the window may open before the tap
  // returns.
  const [wallet] = await Promise.all([
    page.waitForEvent("popup"),
    button(page, "Open wallet").click(),
  ]);
  await wallet.getByText(choice).click();
  await wallet.getByText("Go back to the app").waitFor();
  await wallet.close(); mark("agreed");
}

journey("a player comes in with a crypto wallet", async (app) => {
  const { page } = app;
  await connectWallet(app, "Refuse");
  await text(page, "You declined in your wallet.").waitFor(); mark("  await textpage You declined in your walletwaitFor");
  await button(page, "OK").click(); mark("  await buttonpage OKclick");

  // This wallet connects but declines the signature, so the refusal comes one step later than
  // before.
  await invite(page, "never sign");
  await button(page, "Log in with this wallet").click(); mark("  await buttonpage Log in with this walletclick");
  await text(page, "You declined in your wallet.").waitFor(); mark("  await textpage You declined in your walletwaitFor");
  await button(page, "OK").click(); mark("  await buttonpage OKclick");
  // The wallet is still connected after the refused signature; disconnecting makes way for the
  // next invitation.
  await button(page, "Disconnect the wallet").click(); mark("  await buttonpage Disconnect the walletclick");

  await invite(page, "wallet of demo");
  await button(page, "Log in with this wallet").click(); mark("  await buttonpage Log in with this walletclick");
  await text(page, "250.50 €").waitFor(); mark("  await textpage  waitFor");
  expect(app.world.players.get("demo")?.token).not.toBe("");
});
