/*
 * Walks through the guided tour that a shake of the phone offers. The home page is filled with
 * known sections first, so the tour has things to point at; then the scene accepts the tour, opens
 * two explanations and ends it. A second shake on the Live tab shows what happens where there is
 * nothing to explain.
 */
import type { Page } from "playwright-core";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

/**
 * Stands in for moving a real phone. If the page has no rivolo object, the optional call does
 * nothing, and the scene fails only at the next wait.
 */
const shake = (page: Page) => page.evaluate(() => window.rivolo?.shake());

export const onboardingScenes: Readonly<Record<string, Scene>> = {
  onboarding: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({
        features: { user_onboarding: { enabled: true } },
        order: { top: ["banners", "recommended_matches", "upcoming_events"] },
      });
      await restart(page);
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50").waitFor();
      await tab(page, "Home").click();
      await text(page, "Recommended").waitFor();
      await page.waitForTimeout(1000);
      await shake(page);
      await button(page, "Show me").waitFor();
      // The button counts as visible while it may still be moving or fading in, so the wait alone
      // could give a half-drawn picture.
      await page.waitForTimeout(600);
      await take("question");
      await button(page, "Show me").click();
      await button(page, "Your money").waitFor();
      await page.waitForTimeout(600);
      await take("lit");
      await button(page, "Your money").click();
      await button(page, "Yes, it helped").click();
      await page.waitForTimeout(800);
      await take("explained");
      await button(page, "Picked for you").click();
      await page.waitForTimeout(800);
      await take("games");
      await button(page, "End the tour").click();
      await tab(page, "Live").click();
      await page.waitForTimeout(3200);
      await shake(page);
      await text(page, "Nothing to show here").waitFor();
      await page.waitForTimeout(600);
      await take("nothing");
    },
  },
};
