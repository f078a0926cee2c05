/*
 * Drives a `DepositLimitController` with a fake backend and a fake player, and checks what the
 * player would notice: alerts, opened pages, and the limits held. Answers are addressed by request
 * id, while checks on sent requests compare command names, so the same load appears as
 * `GET_USER_DEPOSIT_LIMIT` in one place and `user_limits` in another. Each test builds its own
 * controller through a shared helper and disposes of it at the end.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { DepositLimitController } from "./DepositLimitController";

const v2 = "SET_USER_DEPOSIT_LIMIT_V2";
const fifty = { daily: "50", weekly: "", monthly: "" };
/**
 * The same two codes twice: here under the backend's field names, and in `assistant` under the
 * argument names with which the controller opens the page.
 */
const codes = { entrance_code: "door", token: "key" };
const assistant = { entranceCode: "door", modalToken: "key" };

/**
 * Starts with a daily limit of 80 in force. Emptying the list of sent requests at the end lets a
 * test see only those that it causes itself.
 */
function openLimits() {
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const controller = new DepositLimitController(backend, player);
  controller.start();
  controller.limits.watch();
  backend.answer("GET_USER_DEPOSIT_LIMIT", { details: { max_day_deposit: 80 } });
  backend.takeSent();
  return { backend, player, controller, limits: controller.limits };
}

/**
 * Reduces a translation key to its last part, so "USER.USER_PAGE.DEPOSIT-LIMITS.ERROR_99_TITLE"
 * becomes "ERROR_99_TITLE". A backend text without a point, such as "Not now", stays whole.
 */
const subtitles = () => alertQueue.alerts.map(({ subtitle }) => subtitle?.split(".").at(-1));

test("limits that couldn't be loaded are an error, not those from before", () => {
  const { backend, controller, limits } = openLimits();
  limits.load();
  expect([limits.status, limits.value?.daily?.toNumber()]).toEqual(["loading", 80]);
  backend.refuse("GET_USER_DEPOSIT_LIMIT");
  expect([limits.status, limits.value]).toEqual(["error", undefined]);
  controller.dispose();
});

test("a refusal is told, and changes nothing; one player's order is none of the next one's", () => {
  const { backend, player, controller, limits } = openLimits();
  controller.setDepositLimits(fifty);
  backend.refuse("SET_USER_DEPOSIT_LIMIT", "3101", "Not now");
  expect(subtitles()).toEqual(["Not now"]);
  expect(limits.value?.daily?.toNumber()).toBe(80);
  controller.setDepositLimits(fifty);
  // The second order is still unanswered when the player changes. Its late answer must not raise
  // an alert for the new player, so the count below stays at the one alert from the earlier
  // refusal.
  setCurrentUserId("8");
  player.forget();
  expect([limits.isSaving, limits.value]).toEqual([false, undefined]);
  backend.answer("SET_USER_DEPOSIT_LIMIT");
  expect(alertQueue.alerts).toHaveLength(1);
  controller.dispose();
});

// The columns are the case, the backend's reaction, the arguments of the page that should open
// (`undefined` for no page), and the subtitles of the alerts. An answer without details counts as
// one without changes, so the assistant still opens, with empty codes.
test.each<[string, (backend: FakeBackend) => void, object | undefined, string[]]>([
  [
    "changed something",
    (it) => it.answer(v2, { details: { Changed: [{}] } }),
    undefined,
    ["SUB_TITLE"],
  ],
  [
    "changed nothing yet",
    (it) => it.answer(v2, { details: { Changed: [], ExternalData: codes } }),
    assistant,
    [],
  ],
  ["says nothing", (it) => it.answer(v2), { entranceCode: "", modalToken: "" }, []],
  [
    "wants the assistant, whose codes are known",
    (it) => {
      // `setDepositLimitsV2` requests the codes before it sends the order. They have to arrive
      // before the refusal, because the controller checks at that moment whether it has both;
      // without them it shows an alert instead.
      it.answer("GET_USER_DEPOSIT_EXTERNAL_LIMIT", { details: codes });
      it.refuse(v2, "3151");
    },
    assistant,
    [],
  ],
  [
    "wants the assistant, without codes",
    (it) => it.refuse(v2, "99"),
    undefined,
    ["ERROR_99_TITLE"],
  ],
  ["is a plain no", (it) => it.refuse(v2, "5", "Too high"), undefined, ["Too high"]],
])("where an assistant looks at limits, an answer that %s", async (_name, answer, page, told) => {
  const pages = watchPages();
  const { backend, controller } = openLimits();
  controller.setDepositLimitsV2(fifty);
  answer(backend);
  expect(pages.opened.map((opened) => opened.arguments)).toEqual(page ? [page] : []);
  expect(subtitles()).toEqual(told);
  controller.dispose();
});

test("limits reload after a talk with the assistant", async () => {
  const pages = watchPages();
  const { backend, controller, limits } = openLimits();
  controller.openAssistant();
  // `openAssistant` waits for the page to close before it clears the limits and requests them
  // again. That request has no answer yet, hence the undefined value.
  await pages.close();
  expect(limits.value).toBeUndefined();
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["user_limits"]);
  controller.dispose();
});

/**
 * Opens the deposit limits on a site where a limit for one period removes those for the other periods.
 */
function openSingleLimit() {
  setCurrentFlavor("torbelan_de");
  const values = { single_period_selection: { enabled: true } };
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
  return openLimits();
}

// Each row fails a different check before anything is sent: daily 50 with weekly 100 fills two
// periods, "ten" gives no amount, and "-1" is negative.
test.each([
  ["two periods", { ...fifty, weekly: "100" }],
  ["no number", { ...fifty, daily: "ten" }],
  ["less than nothing", { ...fifty, daily: "-1" }],
])("a single limit for %s isn't sent", (_name, texts) => {
  const { backend, controller } = openSingleLimit();
  controller.setSingleDepositLimit(texts);
  expect(backend.takeSent()).toEqual([]);
  controller.dispose();
});

test("a higher limit waits until its time, and then the limits reload", () => {
  const { backend, controller } = openSingleLimit();
  const set = (texts: typeof fifty, change: JsonObject) => {
    controller.setSingleDepositLimit(texts);
    const [sent] = backend.takeSent();
    // The list also holds a null and a limit for another period, with a date far ahead. Picking
    // either instead of the daily entry, type 2, would give a wrong pending limit.
    const other = { PeriodType: 3, Limit: 1, EffectDate: 9e9 };
    backend.answer(v2, { details: { Changed: [null, other, { PeriodType: 2, ...change }] } });
    return sent?.params?.limits;
  };
  // `readDepositLimitEntry` rejects a date that isn't a whole number of seconds, so this needs a
  // faked clock that stands at a full second.
  const now = Date.now() / 1000;
  expect(set({ ...fifty, daily: "99,5" }, { Limit: 99.5, EffectDate: now + 3600 })).toEqual([
    { deposit_limit: 99.5, period_type: 2 },
    { period_type: 3 },
    { period_type: 4 },
  ]);
  expect(controller.pendingEntry?.amount.toNumber()).toBe(99.5);
  // Settles the load and empties the list of requests, so that the check after the hour sees only
  // the reload that the timer causes.
  backend.answer("GET_USER_DEPOSIT_LIMIT", {});
  backend.takeSent();
  // Exactly the 3600 seconds until the effect date, in milliseconds: the timer then drops the
  // pending entry and refreshes the limits.
  vi.advanceTimersByTime(3_600_000);
  expect(controller.pendingEntry).toBeUndefined();
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["user_limits"]);
  // The clock has moved on by an hour since `now` was taken, so this limit is already in force and
  // nothing is left pending.
  set(fifty, { Limit: 50, EffectDate: now });
  expect(controller.pendingEntry).toBeUndefined();
  controller.dispose();
});
