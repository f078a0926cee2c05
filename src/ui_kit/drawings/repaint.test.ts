/*
 * Runs `repaint` on a few bytes and compares the whole result, so that a byte changed by mistake
 * is noticed too.
 */
import { expect, test } from "vitest";
import { defaultTheme } from "@/core/theme/allThemes";
import { repaint } from "./repaint";

// Colours are stored backwards: `#D80D83` is 0x83, 0x0d, 0xd8, and `#010203` becomes 3, 2, 1. In
// the chip's case, the first 37 matches nothing and the search must go on at the very next byte.
test.each([
  ["the accent", [37, 0x83, 0x0d, 0xd8, 255], [37, 3, 2, 1, 255]],
  ["a translucent accent", [37, 0x83, 0x0d, 0xd8, 9], [37, 3, 2, 1, 9]],
  ["a chip, after the same byte", [37, 37, 0x34, 0x1e, 0x23, 255], [37, 37, 6, 5, 4, 255]],
  ["another colour", [37, 0x84, 0x0d, 0xd8, 255], [37, 0x84, 0x0d, 0xd8, 255]],
  ["what is no colour", [36, 0x83, 0x0d, 0xd8, 255], [36, 0x83, 0x0d, 0xd8, 255]],
])("%s in the theme's colours", (_, before, after) => {
  const file = Uint8Array.from(before);
  repaint(file, { ...defaultTheme.colors, accentIcon: "#010203", chipFill: "#040506" });
  expect([...file]).toEqual(after);
});
