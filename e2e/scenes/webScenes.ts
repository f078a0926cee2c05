/*
 * Checks pages that show web content in a frame: help, a mini game, information, the blog and the
 * league centre. Buttons and tabs of the app are searched on the page, but the content through
 * `frameLocator`, since it's a separate document. Waiting for text inside the frame proves that
 * the content itself has loaded.
 */
import { button, tab, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const webScenes: Readonly<Record<string, Scene>> = {
  webPage: {
    async play({ page, openPage, take }) {
      // Resolving the path against the current address keeps the app's own origin, whatever port
      // it's served from.
      await openPage("AppWebPage", { title: "Help", url: new URL("/help", page.url()).href });
      await page.frameLocator("iframe").getByText("Where is my deposit?").waitFor();
      await take("loaded");
    },
  },
  webPageFailed: {
    async play({ page, openPage, take }) {
      // The ending `.invalid` is reserved and never resolves, so this fails without depending on a
      // real site.
      await openPage("AppWebPage", { title: "Help", url: "https://nowhere.invalid/" });
      await page.getByText("This page didn't load").waitFor();
      await take("error");
    },
  },
  miniGame: {
    async play({ page, openPage, take }) {
      await openPage("MiniGamePage", { game: "wheel" });
      const game = page.frameLocator("iframe");
      await game.getByText("For fun").waitFor();
      await take("guest");
      // This click happens inside the frame, but the login button it leads to belongs to the app
      // around it.
      await game.getByText("Deposit").click();
      await button(page, "Log in").waitFor();
      await take("deposit_of_guest");
      await button(page, "Log in").click();
      await logIn(page);
      await button(page, "Back").click();
      // A locator is looked up anew at each use, so `game` still works if the frame was replaced
      // during the login.
      await game.getByText("Your money").waitFor();
      await take("player");
    },
  },
  information: {
    async play({ page, openPage, take }) {
      await openPage("InformationChaptersPage");
      await text(page, "Rules").waitFor();
      await take("chapters");
      await text(page, "Rules").click();
      await text(page, "Betting rules").click();
      await page.frameLocator("iframe").getByText("A game is called off").waitFor();
      await take("text");
    },
  },
  informationFailed: {
    async play({ page, world, openPage, take }) {
      world.faults.add({ kind: "refuse", path: "/api/public/", code: 500 });
      await openPage("InformationPage", { kind: "termsAndConditions" });
      await text(page, "This page didn't load").waitFor();
      await take("error");
      await openPage("InformationChaptersPage");
      await text(page, "This page didn't load").waitFor();
      await take("chapters");
      // The fault has to go before the click, or the second attempt would be refused like the
      // first.
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "About us").waitFor();
    },
  },
  blog: {
    async play({ page, openPage, take }) {
      await openPage("BlogPage");
      await page.frameLocator("iframe").getByText("All games of the cup").waitFor();
      await take("article");
    },
  },
  leagueCentre: {
    async play({ page, openPage, take }) {
      await openPage("LeagueCentrePage");
      const site = page.frameLocator("iframe");
      await site.getByText("Log in to tip").waitFor();
      await take("guest");
      // The tab is outside the frame, yet the text awaited next is inside it: this tests that the
      // choice reaches the embedded site.
      await tab(page, "UEFA Champions League").click();
      await site.getByText("Quarter-finals").waitFor();
      await openPage("LoginPage");
      await logIn(page);
      await site.getByText("Your tips, player 1001").waitFor();
      await take("player");
    },
  },
};
