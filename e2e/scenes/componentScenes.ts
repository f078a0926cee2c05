/*
 * Takes a picture of each group of components, then of two calendars. For the groups, the window
 * is first made as high as the content by showWhole, since a picture of a phone-sized window would
 * cut long pages off.
 */
import type { Page } from "playwright-core";
import { button, text } from "../support/find";
import type { Scene } from "./Scene";

/**
 * Each entry is both the parameter for the page and the name of the picture, so renaming one
 * changes both.
 */
const groups = [
  "amounts",
  "badges",
  "buttons",
  "carousels",
  "choices",
  "dates",
  "fields",
  "filters",
  "footers",
  "forms",
  "icons",
  "loading",
  "messages",
  "odds",
  "rows",
  "scoreboard",
  "shapes",
  "skeletons",
  "smallViews",
  "sportTabs",
  "states",
  "statuses",
  "swipeDeck",
  "tabs",
];

/**
 * Used for measuring and for the picture alike; with different widths, texts would wrap
 * differently and the height would be wrong.
 */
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

  calendar: {
    async play({ page, openPage, take }) {
      const period = { start: "2026-03-04", end: "2026-03-12" };
      await openPage("CustomRoundedCalendar", { title: "Dates", period });
      await text(page, "Up to one month").waitFor();
      await take("period");
      await openPage("CustomCalendar", { title: "Date of birth" });
      await button(page, "2008").click();
      await take("years");
    },
  },
};

/** Makes the window as high as the page, so that all of it is in the picture. */
async function showWhole(page: Page) {
  // Starts low because scrollHeight is at least the height of the view itself: in a high window, a
  // short page would measure as high as the window.
  await page.setViewportSize({ width, height: 100 });
  const height = await page.waitForFunction(() => {
    const heights = [...document.querySelectorAll("div")]
      // Leaves out pages that are covered by the open one.
      .filter((view) => view.checkVisibility() && !view.closest("[inert]"))
      .filter((view) => getComputedStyle(view).overflowY === "auto")
      .map(({ scrollHeight }) => scrollHeight);
    // The zero matters when no view matches: Math.max() alone gives -Infinity, which counts as
    // true and would end the wait. Zero counts as false, so the wait goes on until a view has a
    // height. Heights of 300 and 1460 give 1460.
    return Math.max(0, ...heights);
  });
  await page.setViewportSize({ width, height: (await height.jsonValue()) ?? 844 });
}
