/*
 * Checks that the shown text stays unchanged, and that tapping its links opens the expected
 * addresses in order.
 */
import { fireEvent, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import * as external from "@/core/platform/openExternalUrl";
import { AutoLinkedText } from "./AutoLinkedText";

// Commas and dots within an address are kept, but not at its end. `a@b` is no link, as the domain
// needs a dot.
test.each([
  ["See https://example.com/a?b=1,2. Thanks!", ["https://example.com/a?b=1,2"]],
  [
    "(www.example.com), or help@example.co.uk.",
    ["https://www.example.com", "mailto:help@example.co.uk"],
  ],
  ["At 3.5, javascript:alert(1) and a@b are none", []],
])("%s", (text, targets) => {
  // Replaces the real opening, so that a tap only records its target.
  const open = vi.spyOn(external, "openExternalUrl").mockReturnValue();
  const view = render(<AutoLinkedText text={text} />);
  expect(view.container.textContent).toBe(text);
  for (const link of view.queryAllByRole("link")) fireEvent.click(link);
  expect(open.mock.calls.flat()).toEqual(targets);
  open.mockRestore();
});
