/*
 * Plays single edits through the formatters of amount fields and compares text and caret together.
 * Each row holds a formatter, the field before the edit, the field as edited and what must be in
 * it afterwards. `edited` reads a text with its caret mark, and `shown` writes the result back in
 * the same form.
 */
import { expect, test } from "vitest";
import {
  decimalCommaToPointFormatter as comma,
  decimalsInputFormatter,
  maxDigitsInputFormatter as digits,
  type EditedText,
  wholeAmountInputFormatter as whole,
} from "./amountInputFormatters";

// "|" is the caret.
const edited = (text: string): EditedText => ({
  text: text.replace("|", ""),
  caret: text.indexOf("|"),
});
const shown = ({ text, caret }: EditedText) => `${text.slice(0, caret)}|${text.slice(caret)}`;

/**
 * In "12.3|456" the point is at 2, so the text ends at 5 and the caret moves there.
 */
const decimals = decimalsInputFormatter(2);

// "25e-1" is 2.5, which becomes 3; its caret, at 5, is pulled back to the end of the shorter text.
test.each([
  ["zeros in front of an amount are refused", whole, "|25", "0|25", "|25"],
  ["zeros in front go, the caret stays in place", whole, "|", "007|", "7|"],
  ["nothing but zeros is nothing", whole, "|", "000|", "|"],
  ["a whole amount has no decimals", whole, "1|", "1,|", "1|"],
  ["a whole amount has no letters", whole, "1|", "1x|", "1|"],
  ["an amount may be emptied", whole, "1|", "|", "|"],
  ["scientific writing is rounded up", whole, "|", "25e-1|", "3|"],
  ["commas become points", comma, "1|", "1,|5", "1.|5"],
  ["the third decimal is cut", decimals, "12.34|", "12.3|456", "12.34|"],
  ["two decimals may stay", decimals, "12.|", "12.3|4", "12.3|4"],
  ["13 digits fit", digits, "|", "1234567890.123|", "1234567890.123|"],
  ["14 don't", digits, "1|", "1234567890.1234|", "1|"],
])("%s", (_, format, before, after, result) => {
  expect(shown(format(edited(before), edited(after)))).toBe(result);
});
