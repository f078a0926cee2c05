/*
 * Renders a month with a two-day period and checks what its day buttons expose to assistive
 * technology.
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { MonthCalendar } from "./MonthCalendar";

test("screen readers hear which days are chosen", () => {
  render(
    <MonthCalendar
      month="2026-03-01"
      onMonthChanged={() => undefined}
      reach={{ start: "2026-01-01", end: "2026-03-14" }}
      chosen={{ start: "2026-03-11", end: "2026-03-12" }}
      onDayTap={() => undefined}
      testName="Calendar"
    />,
  );
  // The whole list is compared, so a neighbouring day wrongly marked as pressed would fail the
  // test too.
  const chosen = screen.getAllByRole("button", { pressed: true });
  expect(chosen.map((day) => day.getAttribute("aria-label"))).toEqual([
    "Wednesday, 11 Mar 2026",
    "Thursday, 12 Mar 2026",
  ]);
});
