/*
 * Checks how successive taps build a period, with the default limit of a month and with a limit in
 * days.
 */
import { expect, test } from "vitest";
import type { CalendarDay } from "@/core/time/calendarDays";
import { type PeriodDraft, pickPeriodDay } from "./pickPeriodDay";

// In the row with the short month, a month back from 31 March would be 31 February, which
// overflows to 3 March. The 2nd is therefore out of range and starts a new period.
test.each<[string, CalendarDay[], PeriodDraft]>([
  ["one day", ["2026-03-15"], { start: "2026-03-15" }],
  ["it twice", ["2026-03-15", "2026-03-15"], { start: "2026-03-15", end: "2026-03-15" }],
  ["the end first", ["2026-03-15", "2026-03-10"], { start: "2026-03-10", end: "2026-03-15" }],
  ["a month", ["2026-03-15", "2026-04-15"], { start: "2026-03-15", end: "2026-04-15" }],
  ["more than that", ["2026-03-15", "2026-04-16"], { start: "2026-04-16" }],
  ["a short month back", ["2026-03-31", "2026-03-02"], { start: "2026-03-02" }],
  ["a third day", ["2026-03-15", "2026-03-18", "2026-03-20"], { start: "2026-03-20" }],
])("%s", (_, taps, draft) => {
  // Each tap works on the draft left by the one before, beginning with an empty one.
  expect(taps.reduce<PeriodDraft>((draft, day) => pickPeriodDay(draft, day), {})).toEqual(draft);
});

// The limit counts both ends: three days from the 15th reach to 15 + 3 - 1 = 17.
test.each([
  ["2026-03-17", { start: "2026-03-15", end: "2026-03-17" }],
  ["2026-03-18", { start: "2026-03-18" }],
])("of three days at most, from the 15th to %s", (day, draft) => {
  expect(pickPeriodDay({ start: "2026-03-15" }, day, 3)).toEqual(draft);
});
