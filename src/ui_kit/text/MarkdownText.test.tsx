/*
 * Renders each Markdown sample, compares the text of its paragraphs, then clicks its links in
 * order and compares the addresses that reach `openExternalUrl`. The mock stands at the end of
 * that path, so reading, rendering and opening are tested together.
 */
import { fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import * as external from "@/core/platform/openExternalUrl";
import { MarkdownText } from "./MarkdownText";

// In the `javascript:` case the address ends at the first ")", so the second one stays in the
// text, and no link is made.
test.each<[text: string, shown: readonly string[], targets: readonly string[]]>([
  ["Play for 5\u00a0€\n at most.", ["Play for 5\u00a0€ at most."], []],
  [
    'Ask **[Help & Co](https://help.test/a?b=1 "Help")**\nor <a href="mailto:a@b.test">write</a>.',
    ["Ask Help & Co or write."],
    ["https://help.test/a?b=1", "mailto:a@b.test"],
  ],
  [
    "# Stay safe\nSet *limits*:\n\n- a_day_long\n- 2 * 3 * 4",
    ["Stay safe", "Set limits:", "• a_day_long", "• 2 * 3 * 4"],
    [],
  ],
  [
    "Help: <https://help.test/a_b_c>, **www.help.test/de**, (https://help.test/?a=1&b=2). <help@a.test>",
    ["Help: https://help.test/a_b_c, www.help.test/de, (https://help.test/?a=1&b=2). help@a.test"],
    [
      "https://help.test/a_b_c",
      "https://www.help.test/de",
      "https://help.test/?a=1&b=2",
      "mailto:help@a.test",
    ],
  ],
  ["[No](javascript:alert(1)) [link]", ["No) [link]"], []],
  ["", [], []],
])("%j", (text, shown, targets) => {
  const open = vi.spyOn(external, "openExternalUrl").mockReturnValue();
  const view = render(<MarkdownText text={text} />);
  // The first element is the column, its children the paragraphs; an empty text has none.
  const paragraphs = [...(view.container.firstElementChild?.children ?? [])];
  expect(paragraphs.map(({ textContent }) => textContent)).toEqual(shown);
  for (const link of view.queryAllByRole("link")) fireEvent.click(link);
  expect(open.mock.calls.flat()).toEqual(targets);
  open.mockRestore();
});
