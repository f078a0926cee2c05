/*
 * Pictures of what the app puts in front of people unasked: popups, notices, news and the question
 * about rating. Each scene changes the site settings of the sandbox world first and then restarts
 * the app, so that it starts up with them. Guests come before players within a scene, since the
 * login changes which messages are expected.
 */
import type { Page } from "playwright-core";
import type { JsonObject } from "../../src/core/backend/protocol";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

const on = { enabled: true };

/**
 * Expects a popup to be open: the click waits for the button and fails at the timeout if no dialog
 * comes up.
 */
const closePopup = (page: Page) => page.getByRole("dialog").getByText("Got it").click();

export const noticesScenes: Readonly<Record<string, Scene>> = {
  popups: {
    async play({ page, world, openPage, take }) {
      const popups = { ...on, notifications: { id: 105 } };
      world.settings.site.change({ cms: { popups } });
      await restart(page);
      await tab(page, "Home").click();
      await text(page, "A free bet for your first deposit").waitFor();
      await take("guest");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("guest_narrow");
      // Back to the wider size before the scene goes on, so the later pictures aren't narrow by
      // accident.
      await page.setViewportSize({ width: 390, height: 844 });
      await closePopup(page);
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "Summer cup").waitFor();
      await take("picture");
      await closePopup(page);
      await openPage("PromotionsPage");
      await text(page, "May we write to you?").waitFor();
      // The dialog may ask more than one yes-or-no question, and a click on several matches would
      // fail. Only the first No is chosen, so the picture shows an answered row.
      await page.getByRole("radio", { name: "No" }).first().click();
      await take("consent");
      await page.setViewportSize({ width: 320, height: 568 });
      await take("consent_narrow");
    },
  },

  notices: {
    async play({ page, world, openPage, take }) {
      const cms: JsonObject = { notifications: on, whats_new_notifications: on };
      world.settings.site.change({ cms });
      await restart(page);
      await tab(page, "Home").click();
      await text(page, "Players who join this week").waitFor();
      await take("guest");
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "On Sunday night").waitFor();
      await take("player");
      await button(page, "Menu").click();
      await text(page, "What's new").waitFor();
      await take("menu");
      await text(page, "What's new").click();
      await text(page, "Sell a bet in part").waitFor();
      await take("whats_new");
      await text(page, "Sell a bet in part").click();
      // The words just clicked are already on the list, so waiting for them wouldn't prove that
      // the details have opened. A fixed pause takes its place.
      await page.waitForTimeout(500);
      await take("whats_new_details");
      await button(page, "Back").click();
      // The message after the loop is expected only once no news is left. A further news item in
      // the sandbox needs its title here too, or that wait runs out.
      for (const title of ["Sell a bet", "Your teams", "Dark or light"]) {
        await page.getByRole("button", { name: `Put away “${title}` }).click();
      }
      await text(page, "You are up to date").waitFor();
      await take("nothing_new");
    },
  },

  rating: {
    async play({ page, world, take }) {
      // With min_days at 0 the question is expected straight after the restart, with no login and
      // no page opened first.
      world.settings.site.change({ features: { rate_app: { android: { ...on, min_days: 0 } } } });
      await restart(page);
      await text(page, "Do you like the app?").waitFor();
      await take("question");
    },
  },
};
