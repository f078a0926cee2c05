/*
 * Tests the net deposits page with real controllers on a fake backend. One test reads the
 * difference between deposits and withdrawals as the player sees it, the other counts the requests
 * that a change of the balance causes while the page is visible or covered. Both dispose their
 * controllers at the end.
 */
import { act, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { RouteVisibilityProvider, ViewVisibility } from "@/core/navigation/ViewVisibility";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { NetBalanceHistoryController } from "../NetBalanceHistoryController";
import { NetDeposits } from "./NetDeposits";

// The same size with both signs: only the label may tell them apart.
test.each([
  [300, "NET_DEPOSIT"],
  [-300, "NET_WITHDRAWAL"],
])("a difference of %d reads neither as a profit nor as a loss", (NetDeposit, label) => {
  setCurrentCurrency("EUR");
  const backend = new FakeBackend();
  const history = new NetBalanceHistoryController(backend, new FakePlayer());
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  renderWith([history, session, new IncognitoController()], <NetDeposits />);
  act(() => history.load());
  const Totals = { InAmount: 450, OutAmount: 150, NetDeposit };
  act(() => backend.answer("GET_NET_BALANCE_HISTORY", { details: { Totals } }));
  // The label is found by the end of its translation key. Two levels up is the row, which holds
  // the amount as well.
  const row = screen.getByText(new RegExp(`INFO.${label}$`)).parentElement?.parentElement;
  // The last capital letter of the label must touch the digits, so a plus or a minus before 300.00
  // fails the test.
  expect(row?.textContent).toMatch(/[A-Z]300\.00/);
  history.dispose();
  session.dispose();
});

test("below another page, the history doesn't follow the balance, and tells no failures", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const history = new NetBalanceHistoryController(backend, player);
  history.start();
  player.load();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  // HistoryList watches the history only once the profile is loaded, so the getter is made to say
  // so.
  vi.spyOn(session, "isProfileLoaded", "get").mockReturnValue(true);
  const page = new ViewVisibility(true);
  renderWith(
    [history, session, new IncognitoController()],
    <RouteVisibilityProvider value={page}>
      <NetDeposits />
    </RouteVisibilityProvider>,
  );
  // Drops the requests sent so far, changes the balance and returns how many requests that caused.
  const book = (balance: number) => {
    backend.takeSent();
    act(() => player.change({ balance }));
    return backend.takeSent().length;
  };
  // Ends the first load. A change of the balance during a load would not send its request at once.
  act(() => backend.answer("GET_NET_BALANCE_HISTORY", { details: {} }));
  expect(book(20)).toBe(1);
  act(() => backend.answer("GET_NET_BALANCE_HISTORY", { details: {} }));
  act(() => page.setShown(false));
  // HistoryList stops watching when the page is covered, so the new balance asks for nothing.
  expect(book(30)).toBe(0);
  act(() => page.setShown(true));
  // Back in view, the history is loaded once, which also brings what was booked meanwhile.
  expect(backend.takeSent()).toHaveLength(1);
  history.dispose();
  session.dispose();
});
