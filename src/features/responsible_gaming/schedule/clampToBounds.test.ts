/*
 * Runs clampToBounds with one bound at a time, from rows that give the time, the side, the bound
 * and the expected result, midnight crossings included.
 */
import { expect, test } from "vitest";
import { clampToBounds } from "./clampToBounds";

function read(text: string) {
  const [hour = 0, minute = 0] = text.split(":").map(Number);
  return { hour, minute };
}

test.each([
  ["00:00", "after", "23:30", "00:30"],
  ["18:20", "after", "18:00", "19:00"],
  ["10:00", "before", "10:45", "09:00"],
  ["23:30", "before", "00:15", "23:00"],
  // A window may pass midnight.
  ["02:00", "after", "22:00", "02:00"],
  ["22:00", "before", "02:00", "22:00"],
])("%s, %s %s, becomes %s", (time, side, bound, expected) => {
  expect(clampToBounds(read(time), { [side]: read(bound) })).toEqual(read(expected));
});
