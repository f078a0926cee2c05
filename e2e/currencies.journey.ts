/*
 * Follows a link to a game that needs another of the player's accounts, and checks that the game
 * opens only after that account has loaded. The backend's answers are held back in between, to
 * make the moment long enough to look at.
 */
import { expect } from "vitest";
import { button, text } from "./support/find";
import { holdAnswers } from "./support/holdAnswers";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { restart } from "./support/restart";

journey("a game for which the player switches to another account", async ({ page, world }) => {
  world.settings.site.change({ features: { kzq: { enabled: true } } });
  await restart(page);
  await button(page, "Log in").click();
  await logIn(page, "demo-wallets");
  await text(page, "500.00 €").waitFor();
  await page.evaluate(() => window.rivolo?.openLink("https://pavlet.rivolo.example/"));
  // The answers are held from before the click, or the new account could load before anyone has
  // looked. Calling `tellProfile` lets them go.
  const tellProfile = holdAnswers(world, "get");
  await button(page, "Switch").click();
  // Nothing may open over the page before the other account has loaded.
  await text(page, "500.00 €").waitFor({ state: "detached" });
  await page.waitForTimeout(500);
  expect(await page.locator("iframe").count()).toBe(0);
  tellProfile();
  await page.frameLocator("iframe").getByText("3000").first().waitFor();
  await button(page, "Back").click();
  // The dots in the pattern stand for whatever kind of space separates the thousands and the
  // currency.
  await text(page, /3.000\.00.KZQ/).waitFor();
});
