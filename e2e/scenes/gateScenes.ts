/*
 * Plays the checks that stand between a player and the app: an identity check right after login,
 * and a verification asked for when the player picks a price. The first scene goes through the
 * outcomes of the check in its iframe, the second verifies the player in the sandbox while the
 * notice is open. Settings or brand are set before the login in both.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

const small = { width: 320, height: 568 };

export const gateScenes: Readonly<Record<string, Scene>> = {
  verification_required: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
      // The restart follows the change of settings, so that the app starts with the new ones.
      await restart(page);
      await openPage("LoginPage");
      await logIn(page, "demo-restricted");
      // A frame locator is looked up anew at each use, so this one also serves the second check
      // further down.
      const check = page.frameLocator("iframe[title='Identity check']");
      await check.getByText("Be refused").click();
      await button(page, "Start the check").waitFor();
      await take("refused");
      await button(page, "Start the check").click();
      await check.getByText("Leave").click();
      await text(page, /didn't work/).waitFor();
      await take("failed");
      await page.setViewportSize(small);
      await take("small");
    },
  },
  sport_blocker: {
    async play({ page, world, openPage, take }) {
      await page.evaluate(() => window.rivolo?.setBrand("nalvori_am"));
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50").waitFor();
      await page.getByText("17.00").filter({ visible: true }).first().click();
      await text(page, "Verify online").waitFor();
      await take("open");
      // The player is verified in the world and not through the page. The clock is then moved on
      // before the scene expects the app to notice.
      world.players.get("demo")?.change({ is_ekeng_verified: true });
      world.advance(1000);
      await text(page, "Now you can bet.").waitFor();
      await take("done");
    },
  },
};
