/*
 * Follows a player through an identity check at an outside provider: the notice, the provider's
 * page in a frame, a failed result, the strip that reminds of it and the alert after login. The
 * state comes from active_step and active_step_state on the sandbox's player. Set before the
 * login, they are there from the start; changed later, they are followed by world.push so that the
 * running app hears of them.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

const small = { width: 320, height: 568 };
const on = { enabled: true };

export const providerScenes: Readonly<Record<string, Scene>> = {
  providers: {
    async play({ page, world, openPage, take }) {
      const player = world.players.get("demo-papers")!;
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await text(page, "300.00").waitFor();
      await page.evaluate(() => window.rivolo?.setBrand("torbelan_de"));
      player.change({ active_step: 46, active_step_state: 5 });
      // The player is already logged in, so the change has to be pushed. Without this the notice
      // would have no reason to appear.
      world.push();
      await text(page, "Go on where you stopped").waitFor();
      await take("notice");
      await openPage("DocumentsPage");
      const video = button(page, /In a video call/);
      await video.scrollIntoViewIfNeeded();
      await take("rows");
      await video.click();
      const check = page.frameLocator("iframe");
      // The answer that makes the check fail; the app has to say so once the player is back from
      // the provider.
      await check.getByText("It isn't me").click();
      await check.getByText("Back to the app").waitFor();
      await take("page");
      await check.getByText("Back to the app").click();
      await text(page, "You weren't verified this time").waitFor();
      await take("failed");
      await page.getByRole("alertdialog").getByText("OK").click();
      await page.setViewportSize(small);
      await take("small");
    },
  },
  provider_strip: {
    async play({ page, world, openPage, take }) {
      const player = world.players.get("demo-papers")!;
      world.settings.site.change({
        options: { app_bar_verefication_enabled: on },
        features: { kyc_verification_codes: { active_step: 3 } },
      });
      // No push is needed here, as the restart and the login come afterwards.
      player.change({ active_step: 3, active_step_state: 5 });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page, "demo-papers");
      await text(page, "Your identity check waits").waitFor();
      await take("waits");
      await openPage("DocumentsPage");
      await tab(page, "Sent").click();
      await page.setViewportSize(small);
      await button(page, "Verify").last().click();
      await page.waitForTimeout(500);
      await take("checks");
      await page.setViewportSize({ width: 390, height: 844 });
      await button(page, "Back").click();
      // The step stays at 3 and just its state goes from 5 to 3, which turns the strip from
      // waiting into asking for a document.
      player.change({ active_step_state: 3 });
      world.push();
      await text(page, "Please send us a document").waitFor();
      await take("failed");
      // Another step, again in state 5. This one has to show up on the deposit page, as something
      // to finish before paying in.
      player.change({ active_step: 37, active_step_state: 5 });
      world.push();
      await openPage("DepositPage", { balance: "sport" });
      await text(page, "before you can deposit").waitFor();
      await take("deposit");
    },
  },
  verification_reminder: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ features: { kyc_alert: on } });
      await restart(page);
      await openPage("LoginPage");
      // The brand is set between the restart and the login, so that it already applies when the
      // alert is due.
      await page.evaluate(() => window.rivolo?.setBrand("torbelan"));
      await logIn(page, "demo-papers");
      await text(page, "Show us that it's you").waitFor();
      await take("alert");
      await page.getByRole("alertdialog").getByText("Start the check").click();
      const form = page.frameLocator("iframe");
      await form.getByText("It's me").click();
      await form.getByText("Back to the app").click();
      // The provider hasn't decided yet.
      await text(page, "Show us that it's you").waitFor();
      await page.getByRole("alertdialog").getByText("Later").click();
      await take("afterwards");
    },
  },
};
