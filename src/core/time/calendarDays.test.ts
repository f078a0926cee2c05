/*
 * Checks that `toEpochSeconds` covers a whole day where the clocks change, with the time zone set
 * for each case.
 */
import { afterEach, expect, test, vi } from "vitest";
import { toEpochSeconds } from "./calendarDays";

afterEach(() => vi.unstubAllEnvs());

// Berlin's day has 23 hours, Cairo's 25, as its last hour before midnight comes twice.
test.each([
  ["Europe/Berlin", "2026-03-29", "2026-03-28T23:00:00.000Z", "2026-03-29T21:59:59.000Z"],
  ["Africa/Cairo", "2026-10-29", "2026-10-28T21:00:00.000Z", "2026-10-29T21:59:59.000Z"],
])("in %s, %s has all its hours, although the clocks change", (zone, day, first, last) => {
  vi.stubEnv("TZ", zone);
  const { start, end } = toEpochSeconds({ start: day, end: day });
  expect(new Date(start * 1000).toISOString()).toBe(first);
  expect(new Date(end * 1000).toISOString()).toBe(last);
});
