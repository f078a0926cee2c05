/*
 * Checks the gap for strips of given widths, with -8 as the closest one allowed.
 */
import { expect, test } from "vitest";
import { findTabGap } from "./findTabGap";

// With five tabs of 96 in 390, the fifth starts at 384: (390 - 20 - 12 - 384) / 4 = -6.5 brings 20
// of its name into sight.
test.each([
  ["all in sight", [100, 100, 100], 320, 0],
  ["one is cut in two", [100, 100, 100, 100], 350, 0],
  ["the edge runs between two: the next one comes closer", [96, 96, 96, 96, 96], 390, -6.5],
  ["too close: the last one in sight moves on", [110, 110, 110, 110], 332, 11],
  ["the last one fits", [100, 100, 105], 290, -1.5],
])("%s", (_, widths, room, gap) => expect(findTabGap(widths, room, -8)).toBe(gap));
