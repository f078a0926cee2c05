/*
 * Checks that views of bonuses don't go on showing an old state. The first test runs the same
 * steps on three views: open, get an answer, cover the page, uncover it and get a newer answer. A
 * fake navigation object stands in for the real one, so the test decides when a page is on top.
 * The second test checks that the history is requested on opening.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, screen } from "@testing-library/react";
import type { ContextType } from "react";
import { expect, test, vi } from "vitest";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { BonusHistoryList } from "../../history/components/BonusHistoryList";
import { BonusContent } from "./BonusContent";
import { BonusList } from "./BonusList";
import { DepositBonusOffers } from "./DepositBonusOffers";

/** A page that `cover` can put another page over. */
function createPlace() {
  // One set for all events: the name of the event is ignored, so covering and uncovering both call
  // every listener.
  const listeners = new Set<() => void>();
  let isOnTop = true;
  const navigation = {
    isFocused: () => isOnTop,
    addListener(_event: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const cover = (next: boolean) =>
    act(() => {
      // Changed before the listeners run, because they may ask `isFocused` and must get the new
      // state.
      isOnTop = !next;
      for (const listener of listeners) listener();
    });
  return { navigation, cover };
}

/**
 * The ids must match those of the answered bonus, 6 and 82, since the bonus' own page is opened
 * for this one bonus.
 */
const seen = { id: 6, partnerBonusId: 82, place: "casino", location: "casino" } as const;

test.each([
  ["a list", <BonusList key="list" product="casino" />],
  ["a bonus' own page", <BonusContent key="page" seen={seen} />],
  ["the deposit page", <DepositBonusOffers key="offers" />],
])("%s is current when the player opens it, and when they come back from a deposit", (_, view) => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  const answer = (acceptance: number) =>
    act(() => {
      // Moves the fake clock on before the answer comes in.
      vi.advanceTimersByTime(50);
      backend.answer("GET_CASINO_BONUSES", {
        bonuses: [{ id: 6, partner_bonus_id: 82, bonus_type: 2, acceptance_type: acceptance }],
      });
    });
  // Looks for the label of a bonus that was claimed without a deposit, which stands for the old
  // state here.
  const isWaiting = () => screen.queryByText("BONUSES.BONUS_PAGE.WAITS_FOR_DEPOSIT") !== null;
  const { navigation, cover } = createPlace();
  // The view may be opened by a link, long after the list was loaded.
  renderWith(
    [bonuses],
    <NavigationContext.Provider value={navigation}>{view}</NavigationContext.Provider>,
  );
  // An `acceptance_type` of 1 shows the label that waits for a deposit; 2, after the return, must
  // make it go away.
  answer(1);
  expect(isWaiting()).toBe(true);
  // Covers the page and uncovers it again, as if the player had gone to pay in and come back.
  cover(true);
  cover(false);
  answer(2);
  expect(isWaiting()).toBe(false);
  act(() => bonuses.dispose());
});

test("the latest movements are there whenever the player looks", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  renderWith([bonuses], <BonusHistoryList />);
  act(() => vi.advanceTimersByTime(50));
  // Compares the whole list, so a second request or one of another kind would fail the test as
  // well.
  expect(backend.takeSent().map(({ rid }) => rid)).toEqual(["GET_BONUSES_HISTORY"]);
  act(() => bonuses.dispose());
});
