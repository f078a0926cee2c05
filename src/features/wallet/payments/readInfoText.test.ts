/*
 * Compares the parts that `readInfoText` makes of HTML snippets: decoded entities, links, list
 * items and spoilers inside spoilers.
 */
import { expect, test } from "vitest";
import { readInfoText } from "./readInfoText";

/**
 * The content's class is in single quotes and follows another class, so the search for it must
 * cope with both.
 */
const spoiler = (title: string, content: string) =>
  `<div class="spoiler"><input type="checkbox"><div class="spoiler-title"><strong>${title}</strong></div><div class='x spoiler-content'>${content}</div></div>`;

// The last row has a title without content, which is read as an ordinary paragraph.
test.each([
  ["Plain &amp; short", [{ text: "Plain & short" }]],
  ["&#128179; &#x20AC;5", [{ text: "💳 €5" }]],
  [
    "<p>See <a class='b' href='https://x.test/?a=1&amp;b=2'><b>our rules</b></a>.</p><ul><li>One</li></ul>",
    [{ text: "See [our rules]{https://x.test/?a=1&b=2}." }, { text: "• One" }],
  ],
  [
    `Before${spoiler("Fees", `<div><p>None</p></div>${spoiler("Really?", "Yes")}`)}<p>After</p>`,
    [
      { text: "Before" },
      {
        title: "Fees",
        parts: [{ text: "None" }, { title: "Really?", parts: [{ text: "Yes" }] }],
      },
      { text: "After" },
    ],
  ],
  [`<div class="spoiler-title">Alone</div>`, [{ text: "Alone" }]],
])("%s", (html, parts) => {
  expect(readInfoText(html)).toEqual(parts);
});
