import { afterEach, expect, test, vi } from "vitest";
import { toEpochSeconds } from "./calendarDays";

afterEach(() => vi.unstubAllEnvs());

test("a period ends with the last second of its last day, even when the clocks change", () => {
  vi.stubEnv("TZ", "Europe/Berlin");
  const { start, end } = toEpochSeconds({ start: "2026-03-29", end: "2026-03-29" });
  expect(new Date(start * 1000).toISOString()).toBe("2026-03-28T23:00:00.000Z");
  expect(new Date(end * 1000).toISOString()).toBe("2026-03-29T21:59:59.000Z");
});
