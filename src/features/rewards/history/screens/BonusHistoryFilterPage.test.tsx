/*
 * Walks through the filter sheet against a fake backend: confirming without a change, choosing a
 * product and a period, replacing the period with own dates, and finally resetting. The steps
 * build on each other, since the second opening starts from the filter that the first one applied.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { BonusHistoryFilterPage } from "./BonusHistoryFilterPage";

const texts = "BONUSES.FILTERS_PAGE";
const week = "COUPON.MY_BETS_FILTER.PERIOD1W";

test("a period and own dates exclude each other, and what is usual is no filter", async () => {
  const bonuses = createBonuses(new FakeBackend());
  const pages = watchPages();
  const close = vi.fn();
  const open = () =>
    renderWith(
      [bonuses],
      <BonusHistoryFilterPage name="BonusHistoryFilterPage" arguments={undefined} close={close} />,
    );
  const tap = (text: string) => {
    // Moves the fake clock on by a second before each click, so that no two taps happen at the
    // same moment.
    act(() => vi.advanceTimersByTime(1000));
    fireEvent.click(screen.getByText(text));
  };
  const isChosen = (label: string) =>
    screen.getByRole("radio", { name: label }).getAttribute("aria-checked");
  // The button exists only while the draft differs from the default filter.
  const canReset = () => screen.queryByText("SELECT_PAGE.RESET_BUTTON") !== null;

  const { unmount } = open();
  tap(`${texts}.SHOW_BUTTON`);
  // The draft still equals the applied filter, so confirming does nothing.
  expect([close.mock.calls.length, canReset()]).toEqual([0, false]);
  tap(`${texts}.CASINO_TYPE`);
  tap(week);
  expect([isChosen(week), canReset()]).toEqual(["true", true]);
  tap("DATE_PICKER.PERIOD_HINT");
  const dateRange = { start: "2026-03-01", end: "2026-03-04" };
  // Answers the date picker as if the player had chosen these days.
  await act(() => pages.close(dateRange));
  // The dates took the place of the period, while the product chosen before them stays, as the
  // applied filter shows below.
  expect(isChosen(week)).toBe("false");
  tap(`${texts}.SHOW_BUTTON`);
  expect(close).toHaveBeenCalledTimes(1);
  expect(bonuses.history.filter).toMatchObject({ productType: { product: "Casino" }, dateRange });

  // The sheet reads the applied filter only when it mounts, so it has to be mounted anew to start
  // from Casino and the dates.
  unmount();
  open();
  tap("SELECT_PAGE.RESET_BUTTON");
  tap(`${texts}.SHOW_BUTTON`);
  // The default is stored as no filter at all, not as an object with Sport in it.
  expect(bonuses.history.filter).toBeUndefined();
  act(() => bonuses.dispose());
});
