/*
 * Opens the live calendar and takes pictures of two days with prices and one without games.
 */
import { button, text } from "../support/find";
import type { Scene } from "./Scene";

export const calendarScenes: Readonly<Record<string, Scene>> = {
  liveCalendar: {
    isBusy: true,
    async play({ page, openPage, take }) {
      await openPage("LiveCalendarPage");
      // Matches names that end in a price with two decimals, such as "1.85" or "12.40".
      await button(page, /\d\.\d\d$/).waitFor();
      await take("today");
      await page.getByRole("radio").nth(1).click();
      await button(page, /\d\.\d\d$/).waitFor();
      await take("tomorrow");
      // Counts from zero, so this is the seventh day.
      await page.getByRole("radio").nth(6).click();
      await text(page, "No games on this day").waitFor();
      await take("empty");
    },
  },
};
