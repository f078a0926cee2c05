/*
 * Checks how long an exclusion lasts when it's set without an end: until the player's account next
 * opens, but at most a day, measured with a mocked clock.
 */
import { expect, test, vi } from "vitest";
import { FakePhone } from "~tests/FakePhone";
import { storedExclusion } from "./storedExclusion";

test.each([
  ["12:00", ["09:00:00", "18:00:00"], 6],
  ["23:30", ["09:00:00", "18:00:00"], 9.5],
  ["09:00", ["09:00:00"], 24],
  ["12:00", ["soon"], 24],
])(
  "excluded at %s, players who open their account at %j aren't invited for %d hours",
  (time, openings, hours) => {
    const { preferences } = new FakePhone();
    storedExclusion.keepIn(preferences);
    storedExclusion.keepOpenings(openings);
    storedExclusion.clear();
    // Loading again puts the stored openings to the test, not those left in memory.
    storedExclusion.keepIn(preferences);
    const now = Date.parse(`2026-03-14T${time}:00Z`);
    vi.setSystemTime(now);
    storedExclusion.set();
    vi.setSystemTime(now + hours * 3_600_000 - 1);
    expect(storedExclusion.isInForce).toBe(true);
    vi.setSystemTime(now + hours * 3_600_000);
    expect(storedExclusion.isInForce).toBe(false);
  },
);
