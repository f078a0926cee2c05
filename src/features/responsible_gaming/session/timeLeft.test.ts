/*
 * Checks the two steps from the backend's limits to a readable text: `readPlayerActivity` works
 * out what is left of each period, and `formatMinutesAsWords` writes minutes as words.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setTexts } from "@/core/localization/translate";
import { formatMinutesAsWords } from "./formatMinutesAsWords";
import { readPlayerActivity } from "./readPlayerActivity";

// Minutes are rounded before they are split into hours: 59.6 becomes 60, so "1 hour". A negative
// rest counts as 0.
test.each([
  [90.4, "1 hour 30 minutes"],
  [59.6, "1 hour"],
  [121, "2 hours 1 minute"],
  [0, "0 minutes"],
  [-90, "0 minutes"],
])("%d minutes are left: %s", (minutes, words) => {
  const texts = { HOUR: "hour", HOURS: "hours", MINUTE: "minute", MINUTES: "minutes" };
  setTexts({ USER: { SESSION_LIMITS: texts } });
  expect(formatMinutesAsWords(minutes)).toBe(words);
});

const entry = (PeriodType: number, Duration: number, CurrentDuration?: number): JsonObject => ({
  PlayerId: 7,
  PeriodType,
  Duration,
  CurrentDuration,
});

test("of each period the first entry counts; one that makes no sense makes all worthless", () => {
  // Daily: 120 - 90.5 = 29.5. Without a `CurrentDuration` all 600 remain. Type 4 is skipped, while
  // type 9 throws.
  const entries = [entry(1, 120, 90.5), entry(1, 60), entry(3, 600), entry(4, 9000)];
  expect(readPlayerActivity(entries)).toEqual({ daily: 29.5, weekly: undefined, monthly: 600 });
  expect(() => readPlayerActivity([...entries, entry(9, 60)])).toThrow();
  expect(() => readPlayerActivity([{ ...entry(1, 60), PlayerId: undefined }])).toThrow();
});
