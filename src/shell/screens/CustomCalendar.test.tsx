/*
 * Drives the calendar through its dropdowns, day cells and confirm button, and reads the outcome
 * from the mocked close. Site settings must be in place before open() renders, since the age limit
 * is read while rendering. The expected months rest on a clock that stands in March 2026.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { PageArguments } from "@/core/navigation/pages";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { CustomCalendar } from "./CustomCalendar";

function open(options?: PageArguments<"CustomCalendar">) {
  const close = vi.fn();
  render(
    <PageFrameProvider value={{ kind: "sheet", close }}>
      <CustomCalendar name="CustomCalendar" arguments={options} close={close} />
    </PageFrameProvider>,
  );
  return close;
}

const tap = (testId: RegExp) => fireEvent.click(screen.getByTestId(testId));
const chooseYear = (year: number) => {
  tap(/_DropdownButton_Year_/);
  tap(new RegExp(`_DropdownMenuItem_Year_${year}$`));
};
const chooseMonth = (month: number) => {
  tap(/_DropdownButton_Month_/);
  // The underscore before the number keeps month 1 from matching an item that ends in _11.
  tap(new RegExp(`_DropdownMenuItem_Month_.*_${month}$`));
};
/**
 * Gives month and year in the order of their buttons, each cut to what follows its last
 * underscore, so a plain 2008 stays whole.
 */
const shownMonth = () =>
  screen
    .getAllByTestId(/_DropdownButton_/)
    .map(({ textContent }) => textContent?.split("_").at(-1));
const day = (date: string) => screen.getByLabelText(new RegExp(`, ${date}$`));

test("a birthday lies decades back, and nobody is too young", () => {
  setSiteConfigJson({ partner: { min_age_user: 18 } });
  const close = open();
  expect(shownMonth()).toEqual(["3", "2008"]);
  // This day is past the last birthday allowed, so the tap chooses nothing and confirming leaves
  // the page open.
  fireEvent.click(day("15 Mar 2008"));
  fireEvent.click(screen.getByText("COMPONENTS.CALENDAR.SELECTED"));
  expect(close).not.toHaveBeenCalled();

  chooseYear(1990);
  chooseMonth(7);
  fireEvent.click(day("14 Jul 1990"));
  // July 2008 lies past the end of the range, so the calendar moves back to March.
  chooseYear(2008);
  expect(shownMonth()).toEqual(["3", "2008"]);
  chooseMonth(4);
  expect(shownMonth()).toEqual(["3", "2008"]);
  fireEvent.click(screen.getByText("COMPONENTS.CALENDAR.SELECTED"));
  expect(close).toHaveBeenCalledWith("1990-07-14");
});

// A missing limit and 0 both count as 18: 2026 - 18 = 2008, while 21 gives 2005.
test.each([
  [{}, "2008"],
  [{ min_age_user: 0 }, "2008"],
  [{ min_age_user: 21 }, "2005"],
])("if the site says %j, the youngest players are born in %s", (partner, year) => {
  setSiteConfigJson({ partner });
  open();
  expect(shownMonth()).toEqual(["3", year]);
});

test("on 29 February nobody is let in a day early", () => {
  // Months count from 0, so this is 29 February 2028. The year 2010 has no such day, and subYears
  // falls back to 28 February.
  vi.setSystemTime(new Date(2028, 1, 29));
  setSiteConfigJson({ partner: { min_age_user: 18 } });
  const close = open();
  fireEvent.click(day("01 Mar 2010"));
  fireEvent.click(day("28 Feb 2010"));
  fireEvent.click(screen.getByText("COMPONENTS.CALENDAR.SELECTED"));
  expect(close).toHaveBeenCalledWith("2010-02-28");
});

test("where days lie ahead, every month of a later year can be chosen", () => {
  open({ firstDay: "2026-03-14", lastDay: "2052-03-14" });
  chooseYear(2031);
  chooseMonth(12);
  expect(shownMonth()).toEqual(["12", "2031"]);
  chooseYear(2026);
  // February 2026 ends before firstDay, so December stays.
  chooseMonth(2);
  expect(shownMonth()).toEqual(["12", "2026"]);
});

test("a date that may lie behind or ahead is looked for from today on", () => {
  open({ lastDay: "2052-03-14" });
  expect(shownMonth()).toEqual(["3", "2026"]);
});

test("it opens on the day that was chosen before", () => {
  const close = open({ day: "1990-07-14" });
  expect(shownMonth()).toEqual(["7", "1990"]);
  fireEvent.click(screen.getByText("COMPONENTS.CALENDAR.SELECTED"));
  expect(close).toHaveBeenCalledWith("1990-07-14");
});
