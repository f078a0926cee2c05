/*
 * Runs the real socket, session and account switch against a simulated backend, `World`, and a
 * `FakePhone`, and checks which account the player ends up in. Time moves only through `pass`, so
 * a fault with a delay in milliseconds can be caught halfway. `beforeEach` starts the app before a
 * test, and `logIn` puts a player in it. Tests then request a switch, let time pass and compare
 * `look()` with the expected account. World and phone outlive `closeApp`, so calling it and then
 * `startApp` acts as a restart with saved data.
 */
import { act } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { notSentAnswer } from "@/core/backend/syntheticAnswers";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { openMiniGame } from "@/core/links/openMiniGame";
import { appGate } from "@/core/navigation/appGate";
import { openPage } from "@/core/navigation/openPage";
import { currentCurrency } from "@/core/session/currentCurrency";
import { isChildSession } from "@/core/session/isChildSession";
import { parentCurrency } from "@/core/session/parentCurrency";
import { setProvenUserId } from "@/core/session/provenUserId";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { renderNavigator } from "~tests/renderNavigator";
import { watchPages } from "~tests/watchPages";
import { World } from "../../../../sandbox/World";
import { SavedPasscode } from "../passcode/SavedPasscode";
import { clearSessionValues } from "../sessionValues";
import { UserSessionController } from "../UserSessionController";
import { ChildSessionController } from "./ChildSessionController";

let world: World;
let phone: FakePhone;
let socket: CorvexSocket;
let session: UserSessionController;
let accounts: ChildSessionController;

/**
 * The async variant also lets promises settle between timers. Without that, answers that are
 * awaited along the way wouldn't arrive within the time passed.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * The session starts before the account switch, which follows it. World and phone aren't created
 * here: a second call must find what the first run has saved.
 */
async function startApp() {
  socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await pass(10);
  const reset = () => socket.resetSession();
  session = new UserSessionController(socket, phone.preferences, phone.secureStore, reset);
  accounts = new ChildSessionController(socket, session);
  session.start();
  accounts.start();
  await pass(10);
}

/**
 * Disposes in the reverse order of the start. The currency and similar values live outside the
 * controllers, so they need clearing too, or a restart would seem to restore what had merely
 * stayed in memory.
 */
function closeApp() {
  accounts.dispose();
  session.dispose();
  socket.dispose();
  clearSessionValues();
}

async function logIn(username = "demo-wallets") {
  session.setRememberMe(true);
  session.loginWithCredentials(username, "demo");
  await pass(20);
}

/**
 * Username, balance, currency and parent currency in one row. The last is empty in a main account,
 * so a row tells both which account is open and whether it's a child.
 */
const look = () => {
  const { personal, balance } = session.profile;
  return [personal.username, balance.balance.toNumber(), currentCurrency(), parentCurrency()];
};

/**
 * Records loads and logouts in the order heard. A profile that is already loaded gives the first
 * entry.
 */
function followPlayer() {
  const heard: string[] = [];
  session.follow({
    onProfile: ({ personal }) => heard.push(`load ${personal.username}`),
    onLogout: () => heard.push("forget"),
  });
  return heard;
}

const main = ["demo-wallets", 500, "EUR", ""];
const dollars = ["demo-wallets-usd", 120, "USD", "EUR"];

beforeEach(async () => {
  setSiteConfigJson({ partner: { id: 4 }, features: { kzq: { enabled: true } } });
  world = new World();
  phone = new FakePhone();
  await startApp();
});

// Timers that are still pending after the disposal run here, not in the next test. Running only
// those pending can't loop forever on a timer that sets itself again.
afterEach(() => {
  closeApp();
  vi.runOnlyPendingTimers();
});

test("the player goes to an account in another currency, stays there over a restart, and comes back", async () => {
  await logIn();
  const passcode = new SavedPasscode(phone.secureStore, phone.preferences);
  // Saved for the main account's id. The check after the switch holds only if `playerId` remains
  // the same in the dollar account.
  await passcode.save("1234", "2001");
  setProvenUserId("2001");
  const heard = followPlayer();
  accounts.requestChildSession("USD");
  await pass(4000);
  expect([look(), isChildSession(), accounts.isSwitching]).toEqual([dollars, true, false]);
  // Listeners forget the one account before the other's profile arrives.
  expect(heard).toEqual(["load demo-wallets", "forget", "load demo-wallets-usd"]);
  // The passcode is the player's, not the account's.
  expect(passcode.isOf(session.playerId)).toBe(true);

  closeApp();
  await startApp();
  expect(look()).toEqual(dollars);
  // Turned on while the player is in the other account. The way back must still need no code and
  // show no alert.
  world.players.get("demo-wallets")?.change({ is_two_factor_authentication_enabled: true });
  accounts.returnToParent();
  await pass(4000);
  expect([look(), isChildSession(), alertQueue.alerts]).toEqual([main, false, []]);
  closeApp();
  await startApp();
  expect(look()).toEqual(main);
});

test("no money moves between the accounts, and no page opens before the other one is there", async () => {
  await logIn();
  const pages = watchPages();
  const money = new MoneyRequest(socket, { title: "", question: "", listName: "", openList() {} });
  const outcomes: string[] = [];
  openMiniGame("pavlet");
  // Presses the primary action of the offer to switch, since the balance is in EUR. Opening the
  // game is then the action that runs after the switch.
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  // Tries to pay every 100 ms during the switch. The limit of 3500 ms ends the loop even if the
  // switch never does.
  for (let waited = 0; waited < 3500 && accounts.isSwitching; waited += 100) {
    expect(pages.opened).toEqual([]);
    money.send({ command: "create_bets" }, ({ status }) => outcomes.push(status));
    await pass(100);
  }
  // A set with just this one status also proves that an attempt was made: with no outcome at all,
  // it would be empty.
  expect(new Set(outcomes)).toEqual(new Set(["notSent"]));
  expect([currentCurrency(), pages.opened]).toMatchObject(["KZQ", [{ name: "MiniGamePage" }]]);
  // In the account in the site's crypto token, no switch is needed.
  openMiniGame("wheelKestrom");
  // No time has passed since the call, so the second game must have opened at once.
  expect(pages.opened).toHaveLength(2);
  money.dispose();
});

test.each([
  { what: "goes on once its outcome was read", way: "delay", title: "accepted", after: dollars },
  { what: "is off if it gets no answer", way: "drop", title: "UNKNOWN", after: main },
] as const)("a switch that waits for the player's order $what", async ({ way, title, after }) => {
  await logIn();
  appGate.set("start", false);
  const prompt = { title: "UNKNOWN", question: "", listName: "", openList() {} };
  const money = new MoneyRequest(socket, prompt);
  world.command("pay", () => ({}));
  // Holds the order back for 3 s, or loses it. After 2 s neither case has an outcome, so the
  // switch still waits and no alert is up.
  world.faults.add({ command: "pay", kind: way, way: "out", ms: 3000 });
  money.send({ command: "pay" }, ({ status }) => status === "accepted" && showAlert(status));
  accounts.requestChildSession("USD");
  await pass(2000);
  expect([accounts.isSwitching, alertQueue.alerts]).toEqual([true, []]);
  await pass(30_000);
  // The order is settled by now, but its alert is still open, and that alone keeps the player in
  // the main account.
  expect([look(), alertQueue.alerts]).toMatchObject([main, [{ title }]]);
  alertQueue.close(alertQueue.alerts[0]!);
  // A toast is on screen while the switch should go on: unlike the alert, it mustn't hold it up.
  showToast("Goal!");
  await pass(4000);
  expect([look(), accounts.isSwitching]).toEqual([after, false]);
  // An order in doubt holds up no further switch.
  if (after === main) accounts.requestChildSession("USD");
  await pass(4000);
  expect(look()).toEqual(dollars);
  money.dispose();
});

test("what the answer to an order offers can still be ordered before the switch", async () => {
  await logIn();
  appGate.set("start", false);
  const money = new MoneyRequest(socket, { title: "", question: "", listName: "", openList() {} });
  const outcomes: string[] = [];
  // Notes the currency at the time of the outcome, which shows the account that the order was
  // settled in.
  const pay = (onOutcome = () => {}) =>
    money.send({ command: "pay" }, ({ status }) => {
      outcomes.push(`${status} in ${currentCurrency()}`);
      onOutcome();
    });
  world.command("pay", () => ({}));
  world.faults.add({ command: "pay", kind: "delay", way: "out", ms: 3000 });
  // The first answer comes after 3 s and opens an alert. At 5 s the switch is therefore still
  // waiting, now for the alert instead of the order.
  pay(() => showAlert("Place it for less?"));
  accounts.requestChildSession("USD");
  await pass(5000);
  alertQueue.close(alertQueue.alerts[0]!);
  // Follows the closing of the alert with no time between, so the waiting switch finds a new order
  // and has to let that finish in EUR as well. Orders are refused only once the switch itself has
  // been requested.
  pay();
  await pass(9000);
  expect([outcomes, look()]).toEqual([["accepted in EUR", "accepted in EUR"], dollars]);
  money.dispose();
});

test("a switch waits for no code whose page is covered", async () => {
  renderNavigator("MainNavigationPage");
  appGate.set("start", false);
  await logIn();
  const { answers, requestIds } = socket;
  // Stands in for an order that needs a code: it stays open as long as the code page does, and
  // ends as not sent when that page closes.
  const request: Backend["request"] = (_command, onOutcome) => {
    const giveUp = () => onOutcome({ status: "notSent", answer: notSentAnswer("PAY") });
    openPage("SmsConfirmPage", {}).then(giveUp);
    return () => {};
  };
  const prompt = { title: "", question: "", listName: "", openList() {} };
  const money = new MoneyRequest({ answers, requestIds, send() {}, request }, prompt);
  money.send({ command: "pay" }, () => {});
  accounts.requestChildSession("USD");
  await act(() => pass(4000));
  expect(look()).toEqual(main);
  // Covers the code page. The waiting switch closes covered code pages, which settles the order
  // and lets the switch go on. Before this, the page was on top and the player stayed in the main
  // account.
  openPage("MultiWalletPage");
  await act(() => pass(5000));
  expect(look()).toEqual(dollars);
  money.dispose();
});

test("the saved password leads back to the main account, with nothing of the other", async () => {
  const login = { auto_login: { enabled: true } };
  setSiteConfigJson({ partner: { id: 4 }, features: { kzq: { enabled: true } }, login });
  await logIn();
  accounts.requestChildSession("USD");
  await pass(4000);
  const passcode = new SavedPasscode(phone.secureStore, phone.preferences);
  await passcode.save("1234", session.playerId);
  const heard = followPlayer();
  const money = new MoneyRequest(socket, { title: "", question: "", listName: "", openList() {} });
  const paidIn: string[] = [];
  world.command("pay", () => ({}));
  // Refuses the saved token once, so the login falls back on the saved password, which belongs to
  // the main account. The delayed `login` leaves a gap in which orders are tried.
  world.faults.add({ command: "restore_login", kind: "refuse", frames: 1, code: 12 });
  world.faults.add({ command: "login", kind: "delay", way: "out", ms: 300 });
  socket.resetSession();
  for (let waited = 0; waited < 4000; waited += 10) {
    // Read before sending, so that an accepted order is listed under the currency that the player
    // saw when placing it. A single USD entry would mean that money was taken from the wrong
    // account.
    const currency = currentCurrency();
    money.send({ command: "pay" }, ({ status }) => status === "accepted" && paidIn.push(currency));
    await pass(10);
    if (waited === 0) world.faults.add({ command: "get", kind: "delay", way: "out", ms: 300 });
  }
  expect([look(), new Set(paidIn)]).toEqual([main, new Set(["EUR"])]);
  expect(heard).toEqual(["load demo-wallets-usd", "forget", "load demo-wallets"]);
  // The passcode was set in the other account, and guards this one, too.
  expect(passcode.isOf(session.playerId)).toBe(true);
  money.dispose();
});

// The first two cases leave the player in the dollar account with a general error. Code 1006 ends
// the login instead, so the row is that of a guest: no name, no money and the currency EUR.
test.each([
  {
    what: "a refusal",
    fault: { kind: "refuse" },
    after: dollars,
    title: "USER.USER_ALERTS.ERROR_TITLE",
  },
  {
    what: "no answer",
    fault: { kind: "drop", way: "in" },
    after: dollars,
    title: "USER.USER_ALERTS.ERROR_TITLE",
  },
  {
    what: "a login that is over",
    fault: { kind: "refuse", code: 1006 },
    after: ["", 0, "EUR", ""],
    title: "ALERT_AUTO_LOGOUT.TITLE",
  },
] as const)("the player is told of $what on the way back", async ({ fault, after, title }) => {
  await logIn();
  accounts.requestChildSession("USD");
  await pass(4000);
  world.faults.add({ command: "get_parent_session", frames: 1, ...fault });
  accounts.returnToParent();
  // Long enough for the request without an answer to be given up.
  await pass(40_000);
  expect([accounts.isSwitching, look()]).toEqual([false, after]);
  // Comparing the whole list also shows that the player is told once, not twice.
  expect(alertQueue.alerts.map((alert) => alert.title)).toEqual([title]);
});

test("a player without such an account stays where they are", async () => {
  await logIn("demo");
  const onSwitched = vi.fn();
  accounts.requestChildSession("USD", onSwitched);
  await pass(4000);
  expect([look()[0], accounts.isSwitching, onSwitched.mock.calls.length]).toEqual([
    "demo",
    false,
    0,
  ]);
  expect(alertQueue.alerts).toHaveLength(1);
});

test("nobody goes to another account while they are being logged out", async () => {
  await logIn();
  // Keeps the logout under way for 500 ms, the time in which a request to switch must be ignored.
  world.faults.add({ command: "logout", kind: "delay", way: "in", ms: 500 });
  session.logout();
  accounts.requestChildSession("USD");
  await pass(10_000);
  // An empty secure store shows that no token of another account was saved after the logout.
  expect([session.playerId, phone.secrets.size]).toEqual(["", 0]);
});

test("the account of a player who has left doesn't open for the next one", async () => {
  await logIn();
  // The answer would come 5 s later, when the next player is already logged in. The logout has to
  // drop the request; the last wait of 10 s goes well past that moment.
  world.faults.add({ command: "get_child_session", kind: "delay", way: "out", ms: 5000 });
  accounts.requestChildSession("USD");
  session.logout();
  await pass(100);
  await logIn("demo");
  expect(accounts.isSwitching).toBe(false);
  await pass(10_000);
  expect([look()[0], alertQueue.alerts]).toEqual(["demo", []]);
});

test("whoever has no account in the site's token gets an empty one, and finds it again", async () => {
  await logIn("demo");
  // This player needs a code for each login, but not to switch between their accounts.
  world.players.get("demo")!.hurdle = "code by phone";
  const token = ["demo-kzq", 0, "KZQ", "EUR"];
  // The first round opens the token account with a balance of 0, the second returns to the main
  // one, and the third must find the same account again. Both token entries are one array, so
  // `===` can choose the direction.
  for (const expected of [token, ["demo", 250.5, "EUR", ""], token]) {
    if (expected === token) accounts.requestChildSession();
    else accounts.returnToParent();
    await pass(4000);
    expect(look()).toEqual(expected);
  }
});
