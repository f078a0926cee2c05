/*
 * Shows the app's frame around its pages: tabs, menu, balance, sheets, start, lost connection and
 * other languages. Players are changed by requests to the world's sandbox, the site by its
 * settings, and the network by faults, while the page itself is driven through clicks or through
 * window.rivolo. Faults and settings come before the step that should meet them. Several scenes
 * set a narrow window or a language first and keep it to their end.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import { changeLanguage } from "../support/changeLanguage";
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

export const frameScenes: Readonly<Record<string, Scene>> = {
  frame: {
    async play({ page, errors, openPage, take }) {
      await tab(page, "Home").click();
      await take("home");
      await button(page, "Menu").click();
      await text(page, "Settings").waitFor();
      await take("menu_guest");
      // The cast gets a missing list past the type check, so that the page really fails while it
      // is drawn.
      await openPage("SelectPage", { title: "Broken", options: undefined as never });
      await text(page, "This page stumbled").waitFor();
      // The failure above is intended, so what it left in the shared array is dropped. The array
      // is emptied in place because others hold the same one.
      errors.length = 0;
      await take("broken_page");
      await openPage("NoConnectionPage");
      await take("no_connection");
    },
  },

  player: {
    async play({ page, world, openPage, take }) {
      // Alters the sandbox player and then pushes, so that a page which is already open hears of
      // it too.
      const change = (body: JsonObject) => {
        const url = "/sandbox/players/demo-empty";
        world.routes.answer({ method: "POST", url, host: "sandbox", body });
        world.push();
      };
      // Done before the login, so the long name is there from the first picture on.
      change({ last_name: "van Torenbeek-Adeyemi of Saltmarsh" });
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await button(page, "Deposit").waitFor();
      await take("without_money");
      change({ balance: 1_234_567.5, bonus_balance: 25 });
      // The bonus of 25 arrives by push after the change; its text tells that the new balance is
      // on screen.
      await text(page, "25.00").waitFor();
      await take("with_much");
      await button(page, "Menu").click();
      await text(page, "Log out").waitFor();
      await take("menu");
      await text(page, "Log out").click();
      await text(page, "Log out?").waitFor();
      await take("log_out");
    },
  },

  sheet: {
    async play({ page, take }) {
      // The app must have started first: openSheet is called with ?. and would silently do nothing
      // if window.rivolo weren't there yet.
      await tab(page, "Live").waitFor();
      const title = "Country of birth";
      const options = Array.from({ length: 200 }, (_, index) => `Country ${index}`);
      // The function runs in the browser and can't see variables from here, so the choice is
      // passed as an argument. void keeps evaluate from waiting for what openSheet returns.
      await page.evaluate((choice) => void window.rivolo?.openSheet("SelectPage", choice), {
        title,
        options,
        selected: 120,
        isSearchable: true,
      });
      await text(page, "Country 120").waitFor();
      await take("chosen_in_the_middle");
      await page.getByRole("textbox", { name: "Search" }).fill("77");
      // "77" leaves Country 77 and Country 177 of the 200, so the disappearance of Country 120
      // shows that the search has worked.
      await text(page, "Country 120").waitFor({ state: "detached" });
      await take("search");
      // Closes the first sheet before the second one opens.
      await page.keyboard.press("Escape");
      await page.evaluate((choice) => void window.rivolo?.openSheet("SelectSeveralPage", choice), {
        title,
        options: ["All", ...options.slice(0, 5)],
        selected: [2, 3],
        canReset: true,
      });
      await text(page, "Reset").waitFor();
      await take("several");
    },
  },

  // The smallest phone, with the longest words and amounts.
  narrow: {
    async play({ page, world, openPage, take }) {
      const url = "/sandbox/players/demo-empty";
      const body = { last_name: "Torenbeek", balance: 1_234_567.5, bonus_balance: 25 };
      world.routes.answer({ method: "POST", url, host: "sandbox", body });
      await page.setViewportSize({ width: 320, height: 568 });
      await openPage("LoginPage");
      await logIn(page, "demo-empty");
      await button(page, "Deposit").waitFor();
      // Pairs a language with its word for the menu, which is needed to find the button after the
      // change. The language also goes into the state's name, as in "menu_de_DE".
      for (const [language, menu] of [
        ["de_DE", "Menü"],
        ["ar_AE", "القائمة"],
      ] as const) {
        await changeLanguage(page, language);
        await button(page, menu).waitFor();
        await text(page, "25.00").waitFor();
        await take(`live_${language}`);
        await button(page, menu).click();
        await take(`menu_${language}`);
        // The menu must be closed again, or it would cover the page when the next language is set.
        await page.keyboard.press("Escape");
      }
      await openPage("ComponentsPage", { group: "buttons" });
      await take("buttons");
    },
  },

  narrow_guest: {
    async play({ page, world, openPage, take }) {
      await page.setViewportSize({ width: 320, height: 568 });
      await tab(page, "Live").waitFor();
      await changeLanguage(page, "de_DE");
      await button(page, "Registrieren").waitFor();
      await take("live");
      await tab(page, "Casino").click();
      await take("casino");
      await tab(page, "Start").click();
      await take("home");
      await openPage("SettingsPage");
      await take("page");
      await openPage("AccumulatorBonusPage");
      await take("table");
      await openPage("RacingLandingPage");
      await text(page, /^J: /).waitFor();
      await take("races");
      // The refusal is set before the connection breaks, so that the page can't fetch fresh odds
      // when it comes back and has to say they are outdated.
      world.faults.add({ kind: "refuse", code: 1, command: "get" });
      world.faults.add({ kind: "break" });
      await text(page, "Die Quoten sind nicht aktuell.").waitFor();
      await take("outdated");
    },
  },

  connection: {
    async play({ page, world, take }) {
      // New connections are refused first; if the break came first, the app could reconnect before
      // "Reconnecting" is seen.
      world.faults.add({ kind: "refuse_connections" });
      world.faults.add({ kind: "break" });
      await text(page, "Reconnecting").waitFor();
      await take("lost");
      await page.context().setOffline(true);
      await text(page, "No internet connection").waitFor();
      await take("offline");
    },
  },

  start: {
    async play({ page, world, take }) {
      await tab(page, "Home").waitFor();
      // Without an answer to this command the start doesn't get past the splash, which is what the
      // picture needs.
      world.faults.add({ kind: "drop", command: "request_session" });
      await restart(page);
      await page.getByRole("img").waitFor();
      // A fixed wait, as no text tells that the splash has settled.
      await page.waitForTimeout(1500);
      await take("splash");
      // Must be cleared before the reloads below, or the app would hang at its start again.
      world.faults.clear();
      // Different ways in which a site can be closed.
      world.settings.site.change({ maintenance_mode: { android: { enabled: true } } });
      // Empties what the app stored in the browser, so that the next start can't fall back on it.
      await page.evaluate(() => localStorage.clear());
      await page.reload();
      await text(page, "Back in a moment").waitFor();
      await take("maintenance");
      world.settings.site.change({ enabled: { android: false } });
      await page.reload();
      await text(page, "Closed for now").waitFor();
      await take("closed");
    },
  },

  german: {
    async play({ page, openPage, take }) {
      await tab(page, "Live").waitFor();
      await changeLanguage(page, "de_DE");
      await button(page, /^X /).waitFor();
      await take("live");
      await button(page, "Menü").click();
      await take("menu");
      await openPage("LoginPage");
      await take("login");
    },
  },

  arabic: {
    async play({ page, world, openPage, take }) {
      await tab(page, "Live").waitFor();
      await changeLanguage(page, "ar_AE");
      await button(page, /^X /).waitFor();
      await take("live");
      await tab(page, "الرياضة").click();
      await take("upcoming");
      await openPage("GamePage", { gameId: world.sport.find(1, "live").item.id });
      // The names of outcomes come in English even under Arabic, so "Draw" is still what the scene
      // looks for.
      await button(page, /^Draw/).waitFor();
      await take("game");
      await button(page, /^Draw/).click();
      await openPage("ExpandedCouponPage");
      await text(page, "Draw").waitFor();
      await take("slip");
      await openPage("RacingLandingPage");
      await text(page, "Saltmarsh Downs").waitFor();
      await take("races");
      await openPage("LoginPage");
      await take("login");
      await openPage("ComponentsPage", { group: "odds" });
      await take("odds");
    },
  },
};
