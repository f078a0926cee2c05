import type { Page } from "playwright-core";
import type { Scene } from "./Scene";

const groups = [
  "badges",
  "buttons",
  "choices",
  "fields",
  "icons",
  "messages",
  "odds",
  "scoreboard",
  "skeletons",
  "smallViews",
  "sportTabs",
  "states",
  "tabs",
];

const width = 390;

export const componentScenes: Readonly<Record<string, Scene>> = {
  components: {
    async play({ page, openPage, take }) {
      for (const group of groups) {
        await openPage("ComponentsPage", { group });
        await showWhole(page);
        await take(group);
      }
    },
  },
};

/** Makes the window as high as the page, so that all of it is in the picture. */
async function showWhole(page: Page) {
  await page.setViewportSize({ width, height: 100 });
  const height = await page.waitForFunction(() => {
    const heights = [...document.querySelectorAll("div")]
      .filter((view) => view.checkVisibility() && getComputedStyle(view).overflowY === "auto")
      .map(({ scrollHeight }) => scrollHeight);
    return Math.max(0, ...heights);
  });
  await page.setViewportSize({ width, height: (await height.jsonValue()) ?? 844 });
}
