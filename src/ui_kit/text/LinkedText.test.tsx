/*
 * Checks which parts of a text become links, what is shown for them, and what a tap passes on.
 */
import { fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { LinkedText } from "./LinkedText";

// A link needs words in square brackets, directly followed by a target in braces. An empty part, a
// space between the two or nested brackets leave the text as it is.
test.each<[text: string, shown: string, targets: readonly string[]]>([
  [
    "I accept the [terms]{https://example.com/a?b=1}.",
    "I accept the terms.",
    ["https://example.com/a?b=1"],
  ],
  ["[One]{1}[two]{2}", "Onetwo", ["1", "2"]],
  ["[] {x}, []{x}, [a]{}, [a] {x}", "[] {x}, []{x}, [a]{}, [a] {x}", []],
  ["[a[b]c]{x}", "[a[b]c]{x}", []],
  ["", "", []],
])("%j is shown as %j", (text, shown, targets) => {
  const onLink = vi.fn();
  const view = render(<LinkedText text={text} onLink={onLink} />);
  expect(view.container.textContent).toBe(shown);
  for (const link of view.queryAllByRole("link")) fireEvent.click(link);
  expect(onLink.mock.calls.flat()).toEqual(targets);
});
