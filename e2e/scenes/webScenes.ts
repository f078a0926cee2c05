import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const webScenes: Readonly<Record<string, Scene>> = {
  webPage: {
    async play({ page, openPage, take }) {
      await openPage("AppWebPage", { title: "Help", url: new URL("/help", page.url()).href });
      await page.frameLocator("iframe").getByText("Where is my deposit?").waitFor();
      await take("loaded");
    },
  },
  webPageFailed: {
    async play({ page, openPage, take }) {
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
      await game.getByText("Deposit").click();
      await button(page, "Log in").waitFor();
      await take("deposit_of_guest");
      await button(page, "Log in").click();
      await logIn(page);
      await button(page, "Back").click();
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
      world.faults.clear();
      await button(page, "Try again").click();
      await text(page, "About us").waitFor();
    },
  },
};
