/*
 * Each row pairs a piece of HTML with the words that must remain; the second has no real markup
 * and has to come back unchanged.
 */
import { expect, test } from "vitest";
import { plainText } from "./plainText";

test.each([
  ["<p>F&uuml;r Slots &ndash; 5&nbsp;&euro;</p>", "Für Slots – 5\u00a0€"],
  ["Odds <2 or >3, bet & win; a=1&copy=2", "Odds <2 or >3, bet & win; a=1&copy=2"],
  ["<style>\np { margin: 0 }</style><!-- <b>old</b> --><p>New</p>", "New"],
  ["<p>Dear <b>Anna</b>,<br>it is</p>\n<p>yours.</p>", "Dear Anna, it is yours."],
])("of what editors wrote, only the markup goes: %s", (html, words) => {
  expect(plainText(html)).toBe(words);
});
