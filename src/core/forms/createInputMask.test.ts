/*
 * Feeds whole texts to masks and compares the results: separators appear only ahead of a following
 * digit, signs that don't fit are skipped and surplus digits are cut off.
 */
import { expect, test } from "vitest";
import { createInputMask } from "./createInputMask";

const digits = { "#": /\d/ };

test.each([
  ["##.##.####", "1", "1"],
  ["##.##.####", "123", "12.3"],
  ["##.##.####", "12.", "12"],
  ["##.##.####", "12a0/3 1985 77", "12.03.1985"],
  ["+49 ### ##", "4", "+49 4"],
  ["+49 ### ##", "+49 301", "+49 301"],
  ["##", "", ""],
])("in %s, %j is %j", (pattern, typed, masked) => {
  expect(createInputMask(pattern, digits)?.(typed)).toBe(masked);
});

test("a pattern without a placeholder gives no mask", () => {
  expect(createInputMask("abc", digits)).toBeUndefined();
});
