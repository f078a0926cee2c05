/*
 * Renders the bar around a small page and follows what taps do to the slip, the navigation and the
 * page's own updates. Picks are toggled directly on the controller, and the page shows their
 * number, so a stale number proves that its updates are paused. Navigation is replaced by spies,
 * so the tests themselves play the part of the navigator. Each test gets a fresh backend, slip and
 * session.
 */
import { StackActions } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { BetslipController } from "../BetslipController";
import { BetslipBottomBar } from "./BetslipBottomBar";

let backend: FakeBackend;
let betslip: BetslipController;
let session: UserSessionController;

beforeEach(() => {
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  betslip = openBetslip(backend);
  session = new UserSessionController(backend, preferences, secureStore);
});

// The spies sit on the shared `navigator`, so without restoring them they would reach into the
// next test.
afterEach(() => {
  betslip.dispose();
  session.dispose();
  vi.restoreAllMocks();
});

/**
 * Moves the fake clock inside `act`, so that the renders caused by timers are done before the next
 * line.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Toggles: a second tap on the same event removes the pick.
 */
const tap = (eventId: number) =>
  act(async () => betslip.toggleSelection({ eventId, gameId: eventId, price: 2 }));

function Page() {
  const count = useController(BetslipController, ({ selections }) => selections.length);
  return `A page with ${count} picks`;
}

/**
 * Gives null instead of throwing if there is no bar, so that its absence can be checked as well.
 */
const findBar = () => screen.queryByTestId(/^CollapsedCouponWidget_/);

test("a tap on the bar opens the slip, and the page below gets no updates until it's closed", async () => {
  let ticket: number | undefined;
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  // Keeps the ticket of the pushed page, which is needed below to report that page as closed.
  vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    ({ ticket } = (push as { payload: { params: RouteParams } }).payload.params);
  });
  renderWith(
    [betslip, session],
    <BetslipBottomBar>
      <Page />
    </BetslipBottomBar>,
  );
  await pass(1000);
  expect(findBar()).toBeNull();
  await tap(1);
  await tap(2);
  fireEvent.click(findBar()!);
  await pass(1000);
  // Removes pick 2 while the slip is open. The covered page must go on showing 2 until the slip is
  // closed, and then 1.
  await tap(2);
  screen.getByText("A page with 2 picks");

  // Stands for the player closing the slip, as no real page was opened.
  act(() => settlePage(ticket, undefined));
  await pass(1000);
  screen.getByText("A page with 1 picks");
  // Removes the last pick, and the bar goes with it.
  await tap(1);
  expect(findBar()).toBeNull();
});

test("a page that was opened from the slip gets updates, and its bar leads back to the slip", async () => {
  const dispatch = vi.spyOn(navigator, "dispatch").mockReturnValue();
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  const names = ["MainNavigationPage", "ExpandedCouponPage", "GamePage"];
  const routes = names.map((name) => ({ key: name, name: "page", params: { name } }));
  vi.spyOn(navigator, "getRootState").mockReturnValue({ routes } as never);
  await tap(1);
  // Must come before rendering: the page remembers how often the slip had been opened when it was
  // mounted, and only a later opening covers it.
  betslip.sheet.open();
  renderWith(
    [betslip, session],
    <BetslipBottomBar>
      <Page />
    </BetslipBottomBar>,
  );
  await tap(2);
  await pass(100);
  screen.getByText("A page with 2 picks");
  fireEvent.click(findBar()!);
  // The slip lies one route below the game page, so the bar goes back by one page instead of
  // pushing a second slip.
  expect(dispatch).toHaveBeenLastCalledWith(StackActions.pop(1));
});

test("a brand that needs the national identity check opens no slip without it", async () => {
  const { opened } = watchPages();
  setCurrentFlavor("nalvori_am");
  renderWith([betslip, session], <BetslipBottomBar>{null}</BetslipBottomBar>);
  await tap(1);
  // Enters without the verified mark. The first pick was made before that, so there is a bar to
  // tap.
  act(() => enterBetslip(betslip, {}));
  fireEvent.click(findBar()!);
  expect(betslip.sheet.viewState).toBe("collapsed");
  expect(opened).toMatchObject([{ name: "SportBlockerSheet" }]);

  // The pick is refused, too: the slip keeps its one selection, and the blocking sheet is opened a
  // second time.
  await tap(2);
  expect(betslip.selections).toHaveLength(1);
  expect(opened).toHaveLength(2);
});

test("if the slip is a main tab, pages have no bar but that of quick bet", async () => {
  renderWith([betslip, session], <BetslipBottomBar hasBar={false}>{null}</BetslipBottomBar>);
  await tap(1);
  expect(findBar()).toBeNull();
  // Quick bet brings its bar even with `hasBar` off, since players must be able to stop it.
  await act(async () => betslip.sheet.setViewState("quickDud"));
  screen.getByTestId("QuickDudWidget_AppIcons.cancel_v2");
});
