/*
 * Runs sample contents through the extraction and compares the whole result, so a picture row also
 * fails if text comes with it.
 */
import { expect, test } from "vitest";
import { extractPopupImageOrText } from "./extractPopupImageOrText";

// Covers addresses with a query or capital letters, line breaks between blocks, and links that
// aren't pictures and stay text.
test.each([
  ['<p>Hi</p><img alt="" src="https://cms.test/a?id=3">', { picture: "https://cms.test/a?id=3" }],
  ["https://cms.test/A.PNG?v=2", { picture: "https://cms.test/A.PNG?v=2" }],
  ["<p>https://cms.test/a.svg </p>", { picture: "https://cms.test/a.svg" }],
  ["<p>Good&nbsp;luck</p>", { text: "Good luck" }],
  ["<h2>Join</h2>\n<p>Pay in.<br/>Bet.</p>", { text: "Join\nPay in.\nBet." }],
  ["Read https://cms.test/rules.html first", { text: "Read https://cms.test/rules.html first" }],
  ['<img src="javascript:alert(1)">', { text: "" }],
  ["", { text: "" }],
])("a popup shows of %s %j", (content, shown) => {
  expect(extractPopupImageOrText(content)).toEqual(shown);
});
