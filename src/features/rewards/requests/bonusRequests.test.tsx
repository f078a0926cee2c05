/*
 * Drives the bonus request page against a simulated `World`, and in the last test against a bare
 * fake backend whose sent commands it inspects. `enter` wires a real socket and real controllers
 * to the world and logs a player in; `pass` moves time and `answer` deals with alerts. Time moves
 * only by hand here, so the tests need vitest's fake timers to be in force. The controllers, the
 * session values and the alert queue are shared state, so a test that calls `enter` also has to
 * call `leave` at its end.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { navigationValues } from "@/core/navigation/navigationValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { today } from "@/core/time/calendarDays";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { channelTo } from "~tests/channelTo";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { World } from "../../../../sandbox/World";
import { BonusesController } from "../BonusesController";
import { bonusRequestSources } from "./ClientBonusRequest";
import { BonusRequestSite } from "./components/BonusRequestSite";
import { BonusRequestTabs } from "./components/BonusRequestTabs";

/**
 * The async variant lets promises settle between timers, which the socket's answers need, and
 * `act` applies the resulting React updates before the next expectation.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

const texts = "BONUSES.TABS.SPORTSBOOK.BONUS_REQUEST";

/** Taps a button of the open alert, and returns the alert's title. */
async function answer(label: string) {
  // Takes the latest alert. If there is none, or it has no button with this label, nothing is
  // pressed and no error is raised, so a wrong label only shows in later expectations.
  const alert = alertQueue.alerts.at(-1);
  const action = alert?.actions.find((one) => one.label === label);
  act(() => {
    if (alert) alertQueue.close(alert);
    action?.onPressed?.();
  });
  // A switch of accounts takes its time.
  await pass(4000);
}

/** Everything that the page needs, with a player who has just logged in. */
async function enter(world: World, username = "demo-wallets") {
  const { preferences, secureStore } = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  const session = new UserSessionController(socket, preferences, secureStore, () =>
    socket.resetSession(),
  );
  const accounts = new ChildSessionController(socket, session);
  const bonuses = new BonusesController(socket, session, {
    fetchGame: async () => undefined,
    verifyIdentity: () => undefined,
  });
  // The socket gets a moment to connect before the controllers start and the login is sent.
  socket.init();
  await pass(10);
  for (const controller of [session, accounts, bonuses]) controller.start();
  session.loginWithCredentials(username, "demo");
  await pass(100);
  // The reverse of the order of creation, so that each controller is disposed before those it was
  // built on. The tests also rely on the bonuses being first when they destructure this tuple.
  const controllers = [bonuses, accounts, session, socket] as const;
  const leave = () => {
    act(() => {
      for (const controller of controllers) controller.dispose();
    });
    clearSessionValues();
    // Runs the timers that are still waiting, but not those they start in turn, so that a
    // repeating timer can't keep this going forever.
    vi.runOnlyPendingTimers();
  };
  return { controllers, leave };
}

test("a bonus is asked for in the token's account, and others are led there first", async () => {
  const world = new World();
  const { controllers, leave } = await enter(world);
  const { unmount } = renderWith(controllers, <BonusRequestTabs />);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([`${texts}.ALERT_TITLE`]);
  await answer(`${texts}.ALERT_SWITCH`);
  await answer(`${texts}.DECLINE`);
  const ask = async () => {
    fireEvent.click(screen.getByText(`${texts}.REQUEST_BUTTON`));
    await pass(1000);
  };
  // No product is chosen, so the button is disabled, and `ask` in the tab would return early as
  // well.
  await ask();
  // Nothing happens: the player hasn't chosen a product yet.
  expect(alertQueue.alerts).toEqual([]);
  fireEvent.click(screen.getByText("BONUSES.FILTERS_PAGE.SPORT_TYPE"));
  // Now a product is chosen but the account is still the wrong one, so this tap leads to the
  // prompt instead of a request.
  await ask();
  await answer(`${texts}.ALERT_SWITCH`);
  await answer("OK");
  expect(currentCurrency()).toBe("KZQ");
  const countGifts = () => world.players.get("demo-wallets-kzq")!.bonuses.list.length;
  const before = countGifts();
  // No product is tapped again after the switch: the callback given to `offerTokenAccount` has
  // restored the choice, without which this tap would do nothing.
  await ask();
  act(() => world.clock.advance(11_000));
  // One more gift shows that the request got through, and the empty queue that success stays
  // silent.
  expect([countGifts(), alertQueue.alerts]).toEqual([before + 1, []]);

  act(() => navigationValues.setValue("bonusRequestScreenIndex", { index: 1 }));
  expect(screen.getByRole("tab", { selected: true }).textContent).toMatch("REQUEST_HISTORY");
  unmount();
  // Leaving the page must reset the tab, or the next visit would start on the history.
  expect(navigationValues.read("bonusRequestScreenIndex").index).toBeUndefined();
  leave();
});

test("who has looked at their requests of today finds the next one there, too", async () => {
  const { controllers, leave } = await enter(new World(), "demo-wallets-kzq");
  const [{ requests }] = controllers;
  const { unmount } = renderWith(controllers, <BonusRequestTabs />);
  act(() => requests.loadPeriod({ start: today(), end: today() }));
  await pass(100);
  // The list is loaded and empty before the request, so the single entry found later can only come
  // from a second load.
  expect(requests.entries).toEqual([]);
  act(() => requests.create(bonusRequestSources[0]));
  await pass(100);
  // Selecting the history tab is what reloads the list: the effect in `BonusRequestTabs` calls
  // `load` because a period is set.
  act(() => navigationValues.setValue("bonusRequestScreenIndex", { index: 1 }));
  await pass(100);
  expect(requests.entries).toHaveLength(1);
  unmount();
  leave();
});

test("some brands have a site for it, which is told who the player is; others have nothing", async () => {
  const { controllers, leave } = await enter(new World());
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  // Watching begins before rendering, so that the frame's first address is recorded.
  const frame = watchWebFrame();
  setCurrentFlavor("pellavo");
  renderWith(controllers, <BonusRequestSite close={vi.fn()} />);
  await pass(300);
  expect(frame.started).toEqual([
    "https://bonus.brand.test/index.php?username=demo-wallets&userid=2001",
  ]);
  setCurrentFlavor("mirvanto");
  renderWith(controllers, <BonusRequestSite close={vi.fn()} />);
  expect(screen.getByText("BONUSES.REQUESTS.NOWHERE")).toBeTruthy();
  leave();
});

test("a doubt leads to the requests since the day of the first tap", () => {
  // Months count from 0, so this is 14 March, two seconds before midnight. Five seconds later it
  // is 00:00:03 on 15 March.
  vi.setSystemTime(new Date(2026, 2, 14, 23, 59, 58));
  setCurrentUserId("1");
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  const tap = () => bonuses.requests.create(bonusRequestSources[0]);
  tap();
  vi.advanceTimersByTime(5000);
  backend.reconnect();
  // The first order is still open, so `create` keeps 14 March as its day instead of taking the new
  // one. That is why the period below starts a day before it ends.
  tap();
  const list = alertQueue.alerts.at(-1)?.actions.find(({ label }) => label.endsWith("REQUESTS"));
  // Discards what was sent so far, so that the search below finds only the list request that the
  // alert's button causes.
  backend.takeSent();
  list?.onPressed?.();
  expect(bonuses.requests.period).toEqual({ start: "2026-03-14", end: "2026-03-15" });
  // If the phone's clock is slow, a new request lies in its future.
  const asked = backend.takeSent().find(({ rid }) => rid === "GET_CLIENT_BONUS_REQUEST");
  // Both sides are in milliseconds. The margin is 400 seconds short of a full day, as the clock
  // stands just after midnight.
  expect(asked?.params?.to_date).toBeGreaterThan(Date.now() + 86_000_000);
  bonuses.dispose();
});
