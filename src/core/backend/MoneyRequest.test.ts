/*
 * Checks that one order moves money at most once, and that players are asked before another try
 * while an earlier outcome is in doubt. Two routes lead there: `paying` wraps a button for
 * `faultTest`, which puts it through faults, while `open` gives a test its own backend and request
 * to play through one story step by step. The player id, the alert queue and the unconfirmed
 * orders are shared by the module's requests, so the order of taps, answers and player changes
 * matters.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { faultTest, type MoneyAction } from "~tests/faultTest";
import type { Backend } from "./Backend";
import { MoneyRequest } from "./MoneyRequest";
import { unconfirmedOrders } from "./unconfirmedOrders";

const command = { command: "pay", params: { amount: 5 }, rid: "PAY" };
const prompt = { title: "UNKNOWN", question: "AGAIN?", listName: "LIST", openList() {} };

/** A payment for `faultTest`. `connect` returns the button's action and a disposer. */
function paying(connect: (backend: Backend, onDone: () => void) => [() => void, () => void]) {
  // Lives outside `start` because `countDone` reads it later; `start` sets it back to 0, so a run
  // doesn't count the payments of the one before.
  let paid = 0;
  const action: MoneyAction = {
    command: "pay",
    start(backend, world) {
      paid = 0;
      world.command("pay", () => ++paid);
      let isToldDone = false;
      const [tap, dispose] = connect(backend, () => {
        isToldDone = true;
      });
      return { tap, dispose, isToldDone: () => isToldDone };
    },
    countDone: () => paid,
  };
  return action;
}

test("whatever goes wrong, money moves once", async () => {
  await faultTest(
    paying((backend, onDone) => {
      const request = new MoneyRequest(backend, prompt);
      // Only "accepted" counts as told: after "unknown" or "notSent" the player hasn't heard that
      // the payment was made.
      const tap = () => request.send(command, ({ status }) => status === "accepted" && onDone());
      return [tap, () => request.dispose()];
    }),
  );
});

// A control: without the guard of `MoneyRequest` a second tap pays again, so `faultTest` must fail
// here. Otherwise its success above would prove nothing.
test("the fault test finds an order sent by a plain request", async () => {
  const asking = paying((backend, onDone) => {
    const tap = () => backend.request(command, ({ status }) => status === "answered" && onDone());
    return [tap, () => {}];
  });
  await expect(faultTest(asking)).rejects.toThrow("done 2 times");
});

test("the fault test finds a command to which nothing happens", async () => {
  const misnamed = { ...paying(() => [() => {}, () => {}]), command: "pya" };
  await expect(faultTest(misnamed)).rejects.toThrow("never happened");
});

function open() {
  const backend = new FakeBackend();
  const request = new MoneyRequest(backend, prompt);
  const outcomes: string[] = [];
  const tap = (name = "A") =>
    request.send(command, ({ status }) => outcomes.push(`${name} ${status}`));
  // Presses a button of the newest alert. Throws if no alert is open, but a label that the alert
  // lacks merely closes it.
  const press = (label: string) => {
    const alert = alertQueue.alerts.at(-1)!;
    alertQueue.close(alert);
    alert.actions.find((action) => action.label === label)?.onPressed?.();
  };
  return { backend, request, outcomes, tap, press };
}

test("in doubt the next tap asks first; a late answer still belongs to its own order", () => {
  const { backend, request, outcomes, tap, press } = open();
  tap("A");
  backend.refuse("PAY", "99");
  tap("B");
  // The one command is A's: B has only opened the question. `takeSent` also empties the list, so
  // the next count starts from here.
  expect(backend.takeSent()).toHaveLength(1);
  press("MONEY_REQUEST.AGAIN");
  expect([backend.takeSent().length, request.isUnderWay]).toEqual([1, true]);
  // Ends B without an answer, so the doubt passes from A to B and C has to be asked again.
  backend.reconnect();
  tap("C");
  press("MONEY_REQUEST.AGAIN");
  expect(backend.takeSent()).toHaveLength(1);
  backend.answer("PAY");
  expect(outcomes).toEqual(["A unknown", "B unknown", "C accepted"]);
  request.dispose();
});

test("two quick taps in doubt ask once", () => {
  const { backend, request, tap, press } = open();
  tap();
  backend.refuse("PAY", "99");
  press("MONEY_REQUEST.LATER");
  tap();
  tap();
  press("MONEY_REQUEST.CANCEL");
  // The second question replaces the first, as both are owned under the key "prompt". Had both
  // stayed, one would be left after a single press.
  expect(alertQueue.alerts).toEqual([]);
  request.dispose();
});

test("a second try that never left leaves the first in doubt, until the truth about that comes", () => {
  const { backend, request, outcomes, tap, press } = open();
  tap("A");
  vi.advanceTimersByTime(30_000);
  press("MONEY_REQUEST.LATER");
  // Two rounds, because B's "notSent" must not clear A's doubt: if it did, C would be sent without
  // a question. A's `rid` is still awaited, so both go out as "PAY_2".
  for (const name of ["B", "C"]) {
    tap(name);
    press("MONEY_REQUEST.AGAIN");
    backend.fail("PAY_2");
  }
  expect(outcomes).toEqual(["A unknown", "B notSent", "C notSent"]);
  backend.takeSent();
  // The late answer to A settles the doubt, so D goes out without a question.
  backend.answer("PAY");
  tap("D");
  expect(backend.takeSent()).toHaveLength(1);
  request.dispose();
});

test.each(["UNKNOWN", "AGAIN?"])("%s goes when the truth comes after all", (title) => {
  const { backend, request, tap, press } = open();
  tap();
  vi.advanceTimersByTime(30_000);
  if (title === "AGAIN?") {
    press("MONEY_REQUEST.LATER");
    tap();
  }
  expect(alertQueue.alerts).toMatchObject([{ title }]);
  // Either alert is filed under the order in doubt, so settling that order closes it.
  backend.answer("PAY");
  expect(alertQueue.alerts).toEqual([]);
  request.dispose();
});

test("who leaves before the end is asked before the next try, whoever pays in between", () => {
  const { backend, request, outcomes, tap, press } = open();
  setCurrentUserId("1");
  tap("A");
  setCurrentUserId("2");
  tap("B");
  // A is accepted while player 2 is logged in, so player 1 isn't told and the order counts as in
  // doubt for them.
  backend.answer("PAY");
  backend.answer("PAY_2");
  setCurrentUserId("1");
  tap("C");
  expect(backend.takeSent()).toHaveLength(2);
  press("MONEY_REQUEST.CANCEL");
  expect(outcomes).toEqual(["B accepted"]);
  request.dispose();
});

test("an order that the app didn't outlive leaves the player in doubt", () => {
  unconfirmedOrders.keepIn(new FakePhone().preferences);
  const { request: former, backend, tap } = open();
  tap();
  // Stands for the end of the app: the order gets no outcome, so its entry in `unconfirmedOrders`
  // remains.
  former.dispose();
  backend.takeSent();

  setCurrentUserId("other");
  const { tap: tapOfOther, backend: line, press, request } = open();
  tapOfOther();
  expect(line.takeSent()).toHaveLength(1);
  line.answer("PAY");

  setCurrentUserId();
  // Taps for whoever is logged in now, despite its name: the first player, whose entry is found
  // under the same player id and prompt title.
  tapOfOther();
  expect(line.takeSent()).toEqual([]);
  press("MONEY_REQUEST.AGAIN");
  expect(line.takeSent()).toHaveLength(1);
  line.answer("PAY");
  // The accepted second try has removed the entry, so this tap sends at once.
  tapOfOther();
  expect(line.takeSent()).toHaveLength(1);
  request.dispose();
});
