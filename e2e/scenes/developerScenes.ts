/*
 * Walks one logged-in player through the developer pages, the network log and the log laid over
 * the app, and hands named states to take. It is one long play function in which a step starts
 * from the page and settings the step before left behind, so the order matters.
 */
import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const developerScenes: Readonly<Record<string, Scene>> = {
  developer: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await openPage("DeveloperSettingsPage");
      await take("settings");
      // The refusal has to be in place before the wallets open, since their loading is what runs
      // into it and brings up "Try again".
      world.faults.add({ kind: "refuse", command: "get_payment_wallets" });
      await openPage("WalletsPage");
      await button(page, "Try again").waitFor();
      await openPage("NetworkDebugPage");
      await button(page, "What the log can do").click();
      await button(page, "Search").click();
      await take("log");
      await page.getByPlaceholder("Search").or(page.getByRole("textbox")).last().fill("wallets");
      await page.waitForTimeout(500);
      await take("found");
      await page.getByRole("textbox").last().fill("get_dud_shops");
      await text(page, /error: false/).click();
      await text(page, "entries").waitFor();
      await take("entry");
      await page.goBack();
      await button(page, "Leave it over the app").click();
      await page.waitForTimeout(500);
      await take("over_app");
      // The app is still usable.
      await text(page, "Lindholm Athletic").click();
      await button(page, "Back").waitFor();
      await page.goBack();
      await button(page, "What the log can do").click();
      await button(page, "Leave it over the app").click();
      await openPage("DeveloperSettingsPage");
      await page.getByRole("switch").click();
      // Waits for text made of capitals and underscores with a dot inside, such as "MENU.LOG_OUT";
      // a plain word like "Menu" doesn't match.
      await text(page, /^[A-Z_]+\.[A-Z_.]+$/).waitFor();
      await take("names");
    },
  },
};
