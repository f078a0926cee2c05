/*
 * Checks which days look open to choice by comparing text colours with one another, not with fixed
 * values, before and after a tap starts a new period.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { CustomRoundedCalendar } from "./CustomRoundedCalendar";

test("only days that can't be chosen are faint, whatever their month", () => {
  const close = () => undefined;
  render(
    <PageFrameProvider value={{ kind: "sheet", close }}>
      <CustomRoundedCalendar
        name="CustomRoundedCalendar"
        arguments={{ period: { start: "2026-03-04", end: "2026-03-05" }, maxDays: 7 }}
        close={close}
      />
    </PageFrameProvider>,
  );
  const day = (date: string) => screen.getByLabelText(new RegExp(`, ${date}$`));
  const colorOf = (date: string) => getComputedStyle(day(date).querySelector("[dir]")!).color;
  const colors = () => ["23 Feb 2026", "28 Feb 2026", "13 Mar 2026", "15 Mar 2026"].map(colorOf);
  // 28 February stands for a day that can be chosen, 15 March for one after today.
  const [, usual, , faint] = colors();
  expect(usual).not.toBe(faint);
  expect(colors()).toEqual([usual, usual, usual, faint]);
  fireEvent.click(day("02 Mar 2026"));
  // With 2 March as one end and both ends counted, seven days reach back to 24 February and on to
  // 8 March.
  expect(colors()).toEqual([faint, usual, faint, faint]);
});
