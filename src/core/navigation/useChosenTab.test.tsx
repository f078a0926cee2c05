/*
 * Checks that a chosen tab lasts until its page closes, without wiping a choice meant for the next
 * visit. No route surrounds the hook here, so unmounting counts as closing.
 */
import { act, renderHook } from "@testing-library/react";
import { expect, test } from "vitest";
import { navigationValues } from "./navigationValues";
import { useChosenTab } from "./useChosenTab";

const open = () => renderHook(() => useChosenTab("promotionsScreenIndex"));

test("each visit begins with the first tab, or with the one that a link has named", () => {
  const first = open();
  act(() => navigationValues.setValue("promotionsScreenIndex", { index: 2 }));
  expect(first.result.current).toEqual({ index: 2 });
  first.unmount();
  const second = open();
  expect(second.result.current).toEqual({});
  // As when a link closes the page and opens it again.
  act(() => {
    // Set before the unmount: the cleanup finds a value other than the one it rendered, and leaves
    // it.
    navigationValues.setValue("promotionsScreenIndex", { key: "casino" });
    second.unmount();
  });
  expect(open().result.current).toEqual({ key: "casino" });
});
