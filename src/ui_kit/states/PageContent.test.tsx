/*
 * Checks which state `PageContent` shows for a load status and a number of items. Existing items
 * win over loading and errors, but `gameNotFound` shows the empty state even with 3 items.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { PageContent } from "./PageContent";

test.each<[LoadStatus, items: number, shown: string]>([
  ["init", 0, "skeleton"],
  ["loading", 0, "skeleton"],
  ["loading", 3, "3 bets"],
  ["error", 3, "3 bets"],
  ["error", 0, "LOADING.PAGE_ERROR"],
  ["loaded", 0, "No bets"],
  ["loaded", 3, "3 bets"],
  ["gameNotFound", 3, "No bets"],
])("%s with %d items shows: %s", (status, items, shown) => {
  const retry = vi.fn();
  render(
    <PageContent
      status={status}
      isEmpty={items === 0}
      skeleton="skeleton"
      empty={{ drawing: "receipt", title: "No bets" }}
      onRetry={retry}
    >
      {items} bets
    </PageContent>,
  );
  // Throws if the text is missing, so this line is itself an assertion.
  screen.getByText(shown);
  // Cases without a retry button skip the click and expect no call.
  const button = screen.queryByText("LOADING.TRY_AGAIN");
  if (button) fireEvent.click(button);
  expect(retry).toHaveBeenCalledTimes(shown === "LOADING.PAGE_ERROR" ? 1 : 0);
});
