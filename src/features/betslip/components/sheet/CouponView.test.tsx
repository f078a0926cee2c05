/*
 * Renders `CouponView` with a real slip and session on top of a fake backend, and checks what the
 * player sees and what is sent. The tests share an order: open the slip, add outcomes if needed,
 * create the session, render, act, then dispose of both controllers. Tests that show the list call
 * `mockLayout` first. Changes that come from the backend or timers after rendering are wrapped in
 * `act`, so that React has applied them before the next check.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { mockLayout } from "~tests/mockLayout";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { watchPages } from "~tests/watchPages";
import type { BetslipController } from "../../BetslipController";
import { CouponView } from "./CouponView";

test("prices may render with a delay, but the button always places the latest ones", () => {
  mockLayout();
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  betslip.picks.add(selectionOf(1, { price: 2 }));
  // Pushes a new price for outcome 1, nested from sport down to event as in the feed, then moves
  // on one frame, because `OncePerFrame` holds back the rendering.
  const tell = (price: number) => {
    const market = { 4: { id: 4, event: { 1: { id: 1, name: "Reds", price } } } };
    const game = { 1: { id: 1, market } };
    act(() => backend.push("s", { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } }));
    act(() => vi.advanceTimersToNextFrame());
  };
  // Gives the subscription the ID "s", under which `tell` pushes its prices. It has to be answered
  // before the first push.
  backend.answer("1", { subid: "s", data: {} });
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "10");
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const view = renderWith([betslip, session, new IncognitoController()], <CouponView />);
  tell(3);
  tell(1.5);
  // The list has drawn the first change but not the second: it still says 3.00 although the price
  // is already 1.5.
  screen.getByText("3.00");
  // Takes away the requests sent so far, so that `bets` below comes from the tap alone.
  backend.takeSent();
  fireEvent.click(screen.getByRole("button", { name: /ACCEPT_CHANGES/ }));
  const bets = backend.takeSent().flatMap(({ params }) => params?.bets ?? []);
  // The bet carries 1.5, not the 3.00 on the screen, since the button's part of the view doesn't
  // wait.
  expect(bets).toMatchObject([{ Events: [{ SelectionId: 1, Coeficient: 1.5 }] }]);
  view.unmount();
  betslip.dispose();
  session.dispose();
});

test("as a main tab, it shows whoever may not bet yet how they can, and no bets until then", () => {
  mockLayout();
  const { opened } = watchPages();
  setCurrentFlavor("nalvori_am");
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  betslip.picks.add(selectionOf(1));
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  session.start();
  // Reloads the profile and answers at once, so one session can go from unverified to verified
  // within the test.
  const load = (profile: object) => {
    session.reloadUserInfo();
    backend.answer("GETUSERINFO", { data: { profile: { 7: { id: 7, ...profile } } } });
  };
  load({});
  renderWith(
    [betslip, session, new IncognitoController()],
    <PageFrameProvider value={{ kind: "tab", close: () => undefined }}>
      <CouponView />
    </PageFrameProvider>,
  );
  // The delete button of an outcome stands for the bets being visible. `queryByLabelText` returns
  // null when there is none, where a `getBy` query would throw.
  const findBet = () => screen.queryByLabelText("COUPON.DELETE_SELECTION");
  expect(findBet()).toBeNull();
  // `getByRole` fails on several matches, so this also checks that the blocked tab has just one
  // button.
  fireEvent.click(screen.getByRole("button"));
  expect(opened).toMatchObject([{ name: "SportBlockerSheet" }]);

  act(() => load({ is_ekeng_verified: true }));
  expect(findBet()).not.toBeNull();
  betslip.dispose();
  session.dispose();
});

test("the empty main tab says that a tap bets while quick bet is on", () => {
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  // Replaces the getter, so the test needs no login exchange. No outcome is added, which keeps the
  // slip empty.
  vi.spyOn(session, "isLoggedIn", "get").mockReturnValue(true);
  renderWith(
    [betslip, session],
    <PageFrameProvider value={{ kind: "tab", close: () => undefined }}>
      <CouponView />
    </PageFrameProvider>,
  );
  screen.getByText("COUPON_EMPTY_STATE.TEXT");
  act(() => betslip.sheet.setViewState("quickDud"));
  screen.getByText("COUPON.QUICK_DUD2.INFO.SUB_TITLE");
  expect(screen.queryByText("COUPON_EMPTY_STATE.TEXT")).toBeNull();
  betslip.dispose();
  session.dispose();
});

// Each row has the words for `%s` in the test's name and a function that ends the placement in its
// own way.
test.each<[string, (backend: FakeBackend, betslip: BetslipController) => void]>([
  ["a refusal", (backend) => backend.refuse("CREATE_BETS")],
  ["half a minute without an answer", () => vi.advanceTimersByTime(30_000)],
  [
    "a logout",
    (_, betslip) => {
      // The user changes before the slip is entered again, so it is entered for somebody else than
      // the player who placed the bet.
      setCurrentUserId("8");
      enterBetslip(betslip);
    },
  ],
])("a bet being placed can't be taken out of the slip; after %s, it can", (_what, end) => {
  mockLayout();
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  betslip.picks.add(selectionOf(1));
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "10");
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  renderWith([betslip, session, new IncognitoController()], <CouponView />);
  // Lets a frame pass so that held back rendering is done, then tells for "delete all" and for the
  // outcome's own button whether it is enabled, in this order.
  const canEmpty = () => {
    act(() => vi.advanceTimersToNextFrame());
    const names = ["COUPON.DELETE_ALL_BUTTON", "COUPON.DELETE_SELECTION"];
    return names.map((name) => !screen.getByRole<HTMLButtonElement>("button", { name }).disabled);
  };
  expect(canEmpty()).toEqual([true, true]);
  fireEvent.click(screen.getByRole("button", { name: /PLACE_A_DUD/ }));
  // Both ways out are closed straight after the tap, before the backend has answered.
  expect(canEmpty()).toEqual([false, false]);
  act(() => end(backend, betslip));
  expect(canEmpty()).toEqual([true, true]);
  betslip.dispose();
  session.dispose();
});
