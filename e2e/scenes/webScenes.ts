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
};
