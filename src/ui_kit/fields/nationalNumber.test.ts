/*
 * Runs the formatter on text that is pasted whole and on text typed sign by sign, with a limit of
 * twelve digits.
 */
import { expect, test } from "vitest";
import { nationalNumber } from "./nationalNumber";

// "4915 1234" keeps its 49, since neither a plus nor 00 precedes it. A dial code of just "+" has
// no digits, so nothing is cut off.
test.each([
  ["+49", "0151 234-5678", "01512345678"],
  ["+49", "\u202a+49 151 2345678\u202c", "1512345678"],
  ["+49", "0049 151 2345678", "1512345678"],
  ["+1242", "+1 (242) 555-0134", "5550134"],
  ["+49", "4915 1234", "49151234"],
  ["+", "+49 151 2345678", "491512345678"],
  ["+49", "151 2345 6789 0123", "151234567890"],
])("behind %s, %s is %s", (dialCode, text, digits) => {
  const nothing = { text: "", caret: 0 };
  expect(nationalNumber(dialCode, 12)(nothing, { text, caret: 0 }).text).toBe(digits);
});

test.each(["+49", "0049", "+4 9 "])("%s typed sign by sign leaves the number alone", (code) => {
  let typed = { text: "", caret: 0 };
  // Each result is the next input: "0", "00" and "004" stay until "0049" is complete and becomes
  // "".
  for (const sign of `${code}1512345678`) {
    const text = typed.text + sign;
    typed = nationalNumber("+49", 12)(typed, { text, caret: text.length });
  }
  expect(typed.text).toBe("1512345678");
});
