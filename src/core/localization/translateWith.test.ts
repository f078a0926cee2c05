/*
 * Checks that a value fills a text's placeholder, or follows the text if it has none.
 */
import { expect, test } from "vitest";
import { setTexts } from "./translate";
import { translateWith } from "./translateWith";

test.each([
  ["{points} points to {status}", "20 points to Gold"],
  ["Next status:", "Next status: Gold"],
])("%j becomes %j", (text, filled) => {
  setTexts({ NEXT: text });
  expect(translateWith("NEXT", { points: "20", status: "Gold" })).toBe(filled);
});
