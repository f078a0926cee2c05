/*
 * Plays the reminders from login to logout against a fake backend and a clock that the tests move
 * on. `logIn` sets off the requests, `answer` replies to those that are open, and `read` lets time
 * pass while it closes and names the alerts. The overviews of the limits don't become alerts here:
 * the controller hands them to a callback, which collects them in `statuses`. The brand decides
 * whether the requests start at login or only when the player is about to pay in.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { holdBitcoin } from "~tests/holdBitcoin";
import { SessionLimitController } from "../session/SessionLimitController";
import { LimitsPopupController } from "./LimitsPopupController";
import { type LimitsStatus, listLimits } from "./listLimits";

const minute = 60_000;

/** The backend's answers for a player who has played for so many minutes since the login. */
const answers = (played = 0) => ({
  GET_SESSION_DURATION_LIMIT_FOR_POP_UP: { DailyDuration: 60, WeeklyDuration: 600 },
  GET_USER_REMAINING_SESSION_DURATION: {
    RemainingDailyDuration: 31 - played,
    RemainingWeeklyDuration: 450 - played,
  },
  GET_CLIENT_BALANCE_LIMIT_FOR_POP_UP: { Limit: 2000, Remaining: 730 },
  GET_DEPOSIT_LIMIT_FOR_POP_UP: {
    max_day_deposit: 100,
    max_remaining_daily_deposit: 40,
    max_week_deposit: 300,
    max_remaining_weekly_deposit: 0,
    max_month_deposit: 900,
    max_remaining_monthly_deposit: 800,
  },
});
/**
 * The keys double as the `rid` of the requests, so a list of refusals can name only requests that
 * have an answer here.
 */
type LimitRequest = keyof ReturnType<typeof answers>;

let backend: FakeBackend;
let player: FakePlayer;
let controller: LimitsPopupController;
let ownTimeLimits: SessionLimitController["limits"];
let statuses: LimitsStatus[];

beforeEach(() => {
  vi.spyOn(appGate, "isOpen", "get").mockReturnValue(true);
  setCurrentFlavor("rivolo_pt");
  setCurrentCurrency("EUR");
  backend = new FakeBackend();
  player = new FakePlayer();
  statuses = [];
  // The popup controller shares this object with the session limits, so a test can change a limit
  // as if the player had just set it.
  ownTimeLimits = new SessionLimitController(backend, player).limits;
  controller = new LimitsPopupController(backend, player, ownTimeLimits, (status) => {
    statuses.push(status);
    // The controller expects a function that closes the overview; there is nothing to close here.
    return () => undefined;
  });
  controller.start();
});

afterEach(() => {
  controller.dispose();
  vi.restoreAllMocks();
});

let loginTime: number;

function logIn(id = "7", more = {}) {
  loginTime = Date.now();
  // The id has to be set before the player loads: `LimitsLoader` notes it when it sends, and would
  // drop answers that arrive under another one.
  setCurrentUserId(id);
  player.load({ id, ...more });
}

/** Answers all open requests, or refuses those in the list. */
function answer(refused: readonly LimitRequest[] = []) {
  // Whole minutes only: 90 seconds after the login, 1 minute is played and 30 of the day's 31 are
  // left.
  const known = answers(Math.floor((Date.now() - loginTime) / minute));
  for (const { rid } of backend.takeSent()) {
    const name = rid as LimitRequest;
    // The refusal holds for this call only. `read` calls `answer` without a list, so requests that
    // are sent later get their answers.
    if (refused.includes(name)) backend.refuse(name);
    else if (known[name]) backend.answer(name, { details: known[name] });
  }
}

/** Closes each alert, and returns their names. */
async function read(ms = 10_000) {
  const names: (string | undefined)[] = [];
  for (let passed = 0; passed < ms; passed += 1000) {
    // One second a step, with at most one alert closed in each, so the default of 10 seconds has
    // room for ten alerts.
    await vi.advanceTimersByTimeAsync(1000);
    answer();
    const [alert] = alertQueue.alerts;
    if (!alert) continue;
    // The titles are text keys here. The greedy group reaches up to the last ".DIALOG", so a key
    // with several parts, such as SESSION_LIMIT.TOTAL_TIME, stays whole.
    names.push(/USER\.(.*)\.DIALOG/.exec(alert.title)?.[1]);
    alertQueue.close(alert);
  }
  return names;
}

test("after the login players are warned and see all that is left, once", async () => {
  logIn();
  answer();
  expect(await read()).toHaveLength(3);
  const rows = statuses.flatMap((status) => listLimits(status).flatMap(({ rows }) => rows));
  // The percentages are the rest divided by the limit: 800 of 900 is 88.9, and 730 of 2000 is
  // 36.5. Of the two time limits only the weekly one has a row: 600 minutes are 10 hours, and 450
  // of them are 75 percent.
  expect(rows.map(({ value, remainingPercent }) => [value, remainingPercent])).toEqual([
    ["100\u00a0€", 40],
    ["300\u00a0€", 0],
    ["900\u00a0€", expect.closeTo(88.9, 1)],
    ["LIMITS.NO_LIMIT", undefined],
    ["10 USER.SESSION_LIMITS.HOURS", 75],
    ["2\u00a0000\u00a0€", 36.5],
  ]);
  // A reconnect, and another account of the same player
  logIn();
  player.forget();
  // Another account id, but `owner_id` ties it to player 7, who has already seen the overview.
  logIn("8", { owner_id: 7 });
  await read();
  expect(statuses).toHaveLength(1);
  setCurrentUserId("");
  player.forget();
  // 40 minutes are more than the 31 that were left, so a reminder still running after the logout
  // would show up here.
  expect(await read(40 * minute)).toEqual([]);
});

test("limits in a coin are told with its decimals", () => {
  holdBitcoin();
  // Limits that are left out of the status add no rows, so the balance is the only one told.
  const balance = { limit: new Decimal("0.005"), remaining: new Decimal("0.001") };
  const told = listLimits({ balance }).flatMap(({ rows }) => rows.map(({ value }) => value));
  expect(told).toEqual(["0.005\u00a0BTC"]);
});

test("a limit that the player has just set is minded at once", async () => {
  logIn();
  answer();
  // `answer` has already taken the earlier requests, so whatever `takeSent` returns now was sent
  // because of this change. 0 stands for a period without a limit.
  ownTimeLimits.replace({ daily: 30, weekly: 0, monthly: 0 });
  expect(backend.takeSent().map(({ command }) => command)).toContain("get_session_duration_limit");
});

test("what the backend refuses to tell is no limit of 0, and silences nothing", async () => {
  logIn();
  answer(["GET_SESSION_DURATION_LIMIT_FOR_POP_UP", "GET_CLIENT_BALANCE_LIMIT_FOR_POP_UP"]);
  // With the time and balance limits refused, these three warnings come from the deposit limits.
  expect(await read()).toHaveLength(3);
  const notes = listLimits(statuses[0]!).map(({ note }) => note?.split(".").at(-1));
  // The groups are deposits, net deposits, time and balance. The two that were refused are marked
  // as unknown instead of being shown as no limit.
  expect(notes).toEqual([undefined, undefined, "UNKNOWN", "UNKNOWN"]);
  // The request for the time left was answered, so the session reminders still come while the rest
  // falls from 31 minutes to below 0.
  expect(await read(32 * minute)).toEqual([
    "SESSION_LIMIT",
    "SESSION_LIMIT.TOTAL_TIME",
    "SESSION_LIMIT",
  ]);
});

test("other brands remind only those who are about to pay in", async () => {
  setCurrentFlavor("rivolo");
  logIn();
  expect(backend.sent).toEqual([]);
  controller.requestDepositLimit();
  answer();
  expect(await read()).toEqual(["DEPOSIT_LIMIT", "DEPOSIT_LIMIT", "DEPOSIT_LIMIT"]);
  expect(statuses).toEqual([]);
});

const bank = "https://bank.test/start";

// The columns are the state of the check, the details of the link's answer, and the number of
// alerts. States 1 and 2 lead to an offer, but only with a text that is an https link; with 0,
// even a good link brings none.
test.each([
  [1, bank, 1],
  [2, bank, 1],
  [0, bank, 0],
  [2, "http://bank.test/start", 0],
  [2, "javascript:alert(1)", 0],
  [2, { url: bank }, 0],
])(
  "with the state %j and the link %j, the bank is offered %i times",
  async (state, link, times) => {
    controller.requestNetDepositCheck();
    backend.answer("GET_CLIENT_INFO_TO_CHECK_NET_DEPOSIT_LIMIT", {
      details: { LimitCheckState: state },
    });
    // Lets the promise of the first answer run on, so that the request for the link is out before
    // it is answered.
    await vi.advanceTimersByTimeAsync(0);
    backend.answer("GET_MY_BANK_START_LINK", { details: link });
    await vi.advanceTimersByTimeAsync(1000);
    expect(alertQueue.alerts).toHaveLength(times);
  },
);
