/*
 * Places a bet under a brand that checks where the player is, and looks at the request for this
 * check. The bet goes on afterwards, because the notice about the check has to disappear.
 */
import { expect } from "vitest";
import { betOnDraw } from "./support/betOnDraw";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";

journey("a bet has the player's place checked, which keeps nobody", async (app) => {
  const { page, world } = app;
  const player = world.players.get("demo")!;
  // The quote and the closing tag in the email would end a string or a script if they were pasted
  // into one as they are. The request further down has to carry them unchanged.
  player.change({ terms_and_conditions_version: "sigap_v1", email: '"</script>@example.com' });
  await button(page, "Log in").click();
  await logIn(page);
  await text(page, "250.50 €").waitFor();
  await page.evaluate(() => window.rivolo?.setBrand("rivolo_br"));
  // The wait begins before the bet and isn't awaited yet, as the request may go out while
  // `betOnDraw` is still running. A timeout of 0 means no limit, so a slow bet doesn't end it
  // early.
  const check = page.waitForRequest("**/location-checks", { timeout: 0 });
  await betOnDraw(app);
  expect((await check).postDataJSON()).toMatchObject({
    action: "bet",
    email: '"</script>@example.com',
    ref_id_geoloc: String(player.profile.id),
  });
  await text(page, "Checking where you are").waitFor({ state: "detached" });
});
