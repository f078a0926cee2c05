/*
 * Tests the three controllers behind the wallet's histories: the movements, the net deposits and
 * the details of one document. The fake backend holds requests until a test answers or refuses
 * them, so a test decides what happens during a load. The fake player logs in and out and changes
 * the balance. A fresh, started history is made before each test and disposed after it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { BalanceDetailsController } from "./BalanceDetailsController";
import { BalanceHistoryController, buildBalanceHistoryRequest } from "./BalanceHistoryController";
import { balanceCategories, unfiltered } from "./BalanceHistoryFilterValue";
import { usualPeriods } from "./HistoryPeriod";
import { NetBalanceHistoryController } from "./NetBalanceHistoryController";

/**
 * In seconds, like the dates in the requests. The expected dates count from this moment, so the
 * clock has to stand at it.
 */
const now = Date.parse("2026-03-14T18:00:00Z") / 1000;
const day = 86_400;

let backend: FakeBackend;
let player: FakePlayer;
let history: BalanceHistoryController;

beforeEach(() => {
  setSiteConfigJson({ casino: { enabled: true } });
  backend = new FakeBackend();
  player = new FakePlayer();
  history = new BalanceHistoryController(backend, player);
  history.start();
});

afterEach(() => history.dispose());

/**
 * Answers a request for movements with one entry for each number given.
 */
const answer = (...documents: number[]) =>
  backend.answer("GET_BALANCE_HISTORY", {
    details: documents.map((DocumentId) => ({ DocumentId, Amount: -2 })),
  });
/**
 * The status and the shown documents in one list, so that one comparison covers both.
 */
const look = () => [history.status, ...history.entries.map(({ documentId }) => documentId)];
/**
 * Also empties the record of sent requests, so each call counts from the previous one.
 */
const timesAsked = () =>
  backend.takeSent().filter(({ command }) => command === "balance_history_v2").length;

test("the backend is asked for just what the filter says", () => {
  const [, , casino] = balanceCategories();
  const [, week] = usualPeriods;
  // A usual period reaches from some days back to a day ahead of now. Chosen days count in local
  // time and include the last one: 1 to 2 March ends a second before 3 March starts. Month 2 is
  // March, as Date counts from 0. `time_shift` is expected only without a filter, and a category
  // replaces `type`.
  const cases: [filter: Parameters<typeof buildBalanceHistoryRequest>[0], params: JsonObject][] = [
    [
      undefined,
      {
        where: {
          type: "all",
          activeElement: "all",
          time_shift: 4,
          from_date: now - day,
          to_date: now + day,
        },
      },
    ],
    [
      { category: casino },
      {
        product: "Casino",
        where: { activeElement: "casino", from_date: now - day, to_date: now + day },
      },
    ],
    [
      { ...unfiltered, documentType: { name: "Win", id: 15 }, period: week },
      { where: { type: 15, activeElement: "all", from_date: now - 7 * day, to_date: now + day } },
    ],
    [
      { ...unfiltered, period: { start: "2026-03-01", end: "2026-03-02" } },
      {
        where: {
          type: "all",
          activeElement: "all",
          from_date: new Date(2026, 2, 1).getTime() / 1000,
          to_date: new Date(2026, 2, 3).getTime() / 1000 - 1,
        },
      },
    ],
  ];
  for (const [filter, params] of cases) {
    expect(buildBalanceHistoryRequest(filter).params).toEqual(params);
  }
});

test("movements go with their filter and their player, and nothing brings them back", () => {
  const answerTypes = () =>
    backend.answer("GET_BALANCE_HISTORY_TYPES", { details: [{ DocumentTypeName: "Win" }] });
  const dispose = history.watch();
  answer(1, 2);
  answerTypes();
  expect(look()).toEqual(["loaded", 1, 2]);

  history.applyFilter({ ...unfiltered, period: usualPeriods[1] });
  // The old entries go at once, since they don't belong to the new filter.
  expect(look()).toEqual(["loading"]);
  answer(3);
  history.load();
  // A reload under the same filter keeps its entries on the screen.
  expect(look()).toEqual(["loading", 3]);
  player.forget();
  // This answers a request sent before the logout, so it must not fill the list again.
  answer(4);
  expect([...look(), history.filter]).toEqual(["init", undefined]);

  // The page is still open when another player, or another account of theirs, logs in.
  backend.takeSent();
  player.load();
  answer(5);
  answerTypes();
  player.load();
  // The second login adds no request: one is counted for both, and entry 5 stays.
  expect([...look(), timesAsked()]).toEqual(["loaded", 5, 1]);
  // The list is one longer than the answer, and it hasn't grown although the types were answered
  // twice.
  expect(history.documentTypes.length).toBe(2);
  dispose();
  player.forget();
  player.load();
  // Nobody watches any more, so a login loads nothing.
  expect(timesAsked()).toBe(0);
});

test("an open history shows what is booked later, and a load under way ends first", () => {
  player.load();
  const dispose = history.watch();
  player.change({ balance: 20 });
  player.change({ balance: 30 });
  // This is the request of `watch`. The two changes wait for its answer.
  expect(timesAsked()).toBe(1);
  answer(1);
  // Both changes together lead to a single further request, sent when the first answer arrives.
  expect([...look(), timesAsked()]).toEqual(["loading", 1, 1]);
  answer(1, 2);
  expect([...look(), timesAsked()]).toEqual(["loaded", 1, 2, 0]);
  dispose();
  player.change({ balance: 40 });
  expect(timesAsked()).toBe(0);
});

test("a failure is never an empty list, and what is shown stays", () => {
  const dispose = history.watch();
  backend.refuse("GET_BALANCE_HISTORY");
  // With an empty screen, the error status is enough and no toast appears.
  expect([look(), toastQueue.toasts]).toEqual([["error"], []]);
  history.load();
  // A document number that isn't a number makes the answer unreadable. It counts as a failure and
  // is reported.
  backend.answer("GET_BALANCE_HISTORY", { details: [{ DocumentId: "one" }] });
  expect([look(), takeErrors().length]).toEqual([["error"], 1]);
  history.load();
  answer(1);
  history.load();
  backend.refuse("GET_BALANCE_HISTORY");
  // Entry 1 stays visible, so a toast has to tell of the failure.
  expect([look(), toastQueue.toasts.length]).toEqual([["error", 1], 1]);
  history.load();
  // An accepted answer without details is a valid empty history, unlike a failure.
  backend.answer("GET_BALANCE_HISTORY", {});
  expect(look()).toEqual(["loaded"]);
  dispose();
  // The queue is shared by the whole module, so the toast would reach the next test.
  toastQueue.reset();
});

test("a net deposit without totals shows none, rather than zeros", () => {
  const net = new NetBalanceHistoryController(backend, player);
  net.start();
  const dispose = net.watch();
  const Totals = { InAmount: 70, OutAmount: 20.5, NetDeposit: 49.5 };
  backend.answer("GET_NET_BALANCE_HISTORY", { details: { Totals, Objects: [{ InAmount: 70 }] } });
  expect([net.totals?.netDeposit.toNumber(), net.entries.length]).toEqual([49.5, 1]);
  net.applyFilter(usualPeriods[2]);
  // Totals and entries belong to the old period and go together, before the new answer is there.
  expect([net.totals, net.entries]).toEqual([undefined, []]);
  backend.answer("GET_NET_BALANCE_HISTORY", { details: {} });
  expect([net.status, net.totals, net.entries]).toEqual(["loaded", undefined, []]);
  dispose();
  net.dispose();
});

test("details that fail to load can be retried", () => {
  const details = new BalanceDetailsController(backend, player);
  details.start(7);
  backend.refuse("GET_CLIENT_BALANCE_DETAILS");
  expect(details.status).toBe("error");
  details.load();
  backend.answer("GET_CLIENT_BALANCE_DETAILS", { details: [{ Created: 5, Amount: 1 }] });
  expect([details.status, details.details.length]).toEqual(["loaded", 1]);
  // A logout empties the details but leaves the status as it was.
  player.forget();
  expect([details.status, details.details.length]).toEqual(["loaded", 0]);
  details.dispose();
  vi.runOnlyPendingTimers();
});
