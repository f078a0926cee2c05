/*
 * Plays a guest's way through `requireLogin` and the login and registration pages, checking how
 * often the requested action runs. The navigator is replaced by spies, so pages never open but
 * land in `opened`, whose tickets the tests pass to `settlePage` to close them. Pressing the
 * alert, setting the user id and setting the gate stand in for the player and the restored login.
 * The user id has to be set before a page settles or the gate is set, since the outcome depends on
 * it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { closedAccount, forGood, storedExclusion } from "@/core/session/storedExclusion";
import { appGate } from "./appGate";
import { openRegistrationPage, resumeAfterLogin } from "./loginPages";
import { navigator, type RouteParams, settlePage } from "./openPage";
import { requireLogin } from "./requireLogin";

const opened: RouteParams[] = [];
const action = vi.fn();

beforeEach(() => {
  // Emptied in place, because the spy below pushes to this same array.
  opened.length = 0;
  action.mockClear();
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    opened.push((push as { payload: { params: RouteParams } }).payload.params);
  });
  // Vitest runs a function returned from `beforeEach` after the test.
  return () => vi.restoreAllMocks();
});

/**
 * With no alert this does nothing, so a missing prompt shows up in the expectations that follow,
 * not as an exception here.
 */
const press = (position: number) => alertQueue.alerts[0]?.actions[position]?.onPressed?.();

test("players go on at once, as do guests where no login is needed", () => {
  requireLogin(action, "deeplink", false);
  setCurrentUserId("7");
  requireLogin(action, "deeplink");
  expect(action).toHaveBeenCalledTimes(2);
  expect(alertQueue.alerts).toEqual([]);
});

test.each([
  ["logs in", "rivolo", "7", "LoginPage", 1],
  ["leaves the login", "rivolo", "", "LoginPage", 0],
  ["logs in on the partner's web page", "orventesk_se", "7", "ExternalLoginPage", 0],
])("a guest who %s", async (_, brand, userId, page, runs) => {
  setCurrentFlavor(brand);
  requireLogin(action, "deeplink");
  press(0);
  expect(opened.map(({ name }) => name)).toEqual([page]);
  expect(action).not.toHaveBeenCalled();
  setCurrentUserId(userId);
  // Both `rivolo` rows settle with undefined: only the user id tells a login (1 run) from a page
  // that was left (0 runs).
  settlePage(opened[0]?.ticket, undefined);
  // Advancing by 0 ms lets the promise callbacks that follow the settled page run.
  await vi.advanceTimersByTimeAsync(0);
  expect(action).toHaveBeenCalledTimes(runs);
  // A stored login is restored, but late.
  setCurrentUserId("7");
  appGate.set("login", false);
  expect(action).toHaveBeenCalledTimes(runs);
});

test.each([
  ["opens an account", 1],
  ["leaves its form", 0],
])("a guest who %s on the way", async (what, runs) => {
  const routes = vi.spyOn(navigator, "getRootState").mockReturnValue({ routes: [] } as never);
  requireLogin(action, "deeplink");
  press(0);
  openRegistrationPage();
  const [login, registration] = opened;
  // The registration must be among the open routes while the login page settles, and gone before
  // it settles itself.
  routes.mockReturnValue({ routes: [{ params: registration }] } as never);
  settlePage(login?.ticket, undefined);
  await vi.advanceTimersByTimeAsync(0);
  routes.mockReturnValue({ routes: [] } as never);
  settlePage(registration?.ticket, undefined);
  await vi.advanceTimersByTimeAsync(0);
  setCurrentUserId("7");
  appGate.set("login", false);
  // Neither the user id nor the gate is enough once a registration has come between: the action
  // waits for `resumeAfterLogin`, which the second row never calls.
  expect(action).not.toHaveBeenCalled();
  if (what === "opens an account") resumeAfterLogin();
  expect(action).toHaveBeenCalledTimes(runs);
});

test.each([
  ["opened there", () => {}, 1],
  // A registration that is opened from the menu cancels the earlier action.
  ["begun anew", openRegistrationPage, 0],
])("a newcomer comes back from their bank with an account %s", async (_, goOn, runs) => {
  setCurrentFlavor("gildorvan_nl");
  appGate.set("login", false);
  requireLogin(action, "deeplink");
  press(0);
  settlePage(opened[0]?.ticket, undefined);
  // Opened before the await, so the code that follows the settled login page runs with the
  // registration already begun.
  openRegistrationPage();
  await vi.advanceTimersByTimeAsync(0);
  goOn();
  setCurrentUserId("7");
  expect(action).not.toHaveBeenCalled();
  resumeAfterLogin();
  // The second call must find nothing left to run, so the count stays 1.
  resumeAfterLogin();
  expect(action).toHaveBeenCalledTimes(runs);
});

test.each([
  ["is asked to log in", 0],
  ["is on the login page", 1],
])(
  "a newcomer who wants something else until they're in, and %s, gets that alone",
  async (_, pages) => {
    appGate.set("login", false);
    requireLogin(action, "casino");
    press(0);
    settlePage(opened[0]?.ticket, undefined);
    await vi.advanceTimersByTimeAsync(0);
    const latest = vi.fn();
    requireLogin(latest, "casino");
    // With 0 pages the alert's own wait is still there to run `latest`. With 1 the press ends that
    // wait, and `latest` hangs on the second login page, `opened[1]`.
    if (pages > 0) press(0);
    setCurrentUserId("7");
    appGate.set("login", false);
    resumeAfterLogin();
    settlePage(opened[1]?.ticket, undefined);
    await vi.advanceTimersByTimeAsync(0);
    expect([action.mock.calls.length, latest.mock.calls.length]).toEqual([0, 1]);
  },
);

test.each([
  ["an exclusion", () => storedExclusion.set(), ["USER.USER_ALERTS.EXCLUDED.TITLE"], 0],
  [
    "an exclusion for good",
    () => storedExclusion.set(forGood),
    ["USER.USER_ALERTS.CLOSED.TITLE"],
    0,
  ],
  ["a closed account", () => storedExclusion.set(closedAccount), [], 1],
])("after %s, links to the registration", (_, begin, told, pages) => {
  begin();
  openRegistrationPage();
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual(told);
  expect(opened).toHaveLength(pages);
});

test("a guest is asked about the latest link alone", () => {
  requireLogin(action, "deeplink");
  requireLogin(action, "deeplink");
  // The second call closes the first alert before showing its own, hence 1 and not 2.
  expect(alertQueue.alerts).toHaveLength(1);
  // The prompt is closed before the need for a login is looked at, so this call clears it too.
  requireLogin(action, "deeplink", false);
  expect(alertQueue.alerts).toEqual([]);
});

test("a login that comes back by itself answers the question", () => {
  requireLogin(action, "deeplink");
  setCurrentUserId("7");
  appGate.set("login", false);
  expect([action.mock.calls.length, alertQueue.alerts.length]).toEqual([1, 0]);
  // The wait is used up by its first success: setting the gate again leaves the count at 1.
  appGate.set("login", false);
  expect(action).toHaveBeenCalledTimes(1);
});
