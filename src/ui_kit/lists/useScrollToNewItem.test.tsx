/*
 * Passes the hook one list of items after another, with a fake in its ref that records the
 * scrolling.
 */
import { render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { useScrollToNewItem } from "./useScrollToNewItem";

test("scrolls to the top for a new first item, not when the first one was removed", () => {
  const scrollToOffset = vi.fn();
  const List = ({ items }: { readonly items: readonly number[] }) => {
    // Set during the render, so the fake is there when the hook's layout effect runs.
    useScrollToNewItem(items, true).current = { scrollToOffset } as never;
    return null;
  };
  const view = render(<List items={[3, 2, 1]} />);
  view.rerender(<List items={[2, 1]} />);
  expect(scrollToOffset).not.toHaveBeenCalled();
  view.rerender(<List items={[4, 2, 1]} />);
  expect(scrollToOffset).toHaveBeenCalledOnce();
});
