/*
 * Checks that `MoneyRequests` keeps orders apart by id, using a fake backend and fake timers. Each
 * test lets 30 seconds pass without an answer, so that the outcome of an order is in doubt, then
 * taps again and looks at the alerts or the commands sent.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { MoneyRequests } from "./MoneyRequests";

test("a late answer to one order doesn't free the way past the next, for the same thing", () => {
  const backend = new FakeBackend();
  const prompt = { title: "UNKNOWN", question: "AGAIN?", listName: "LIST", openList() {} };
  const requests = new MoneyRequests<number>(backend, prompt);
  const tap = () =>
    requests.send({ id: 5, subject: "5" }, { command: "pay", rid: "PAY" }, () => {});
  tap();
  vi.advanceTimersByTime(30_000);
  tap();
  alertQueue.alerts
    .at(-1)
    ?.actions.find(({ label }) => label === "MONEY_REQUEST.AGAIN")
    ?.onPressed?.();
  // Answers the first order while the second is under way. The callback in `send` must keep the
  // map's entry then, or the next tap would get a new `MoneyRequest` and send a third command.
  backend.answer("PAY");
  tap();
  expect([requests.isUnderWay(5), backend.takeSent().length]).toEqual([true, 2]);
  requests.dispose();
});

test("who doubts one of several orders reads which one it is, and is led there", () => {
  const backend = new FakeBackend();
  const openList = vi.fn();
  const prompt = { title: "UNKNOWN", question: "AGAIN?", listName: "LIST", openList };
  const requests = new MoneyRequests<number>(backend, prompt);
  const order = (id: number, subject: string) =>
    requests.send({ id, subject }, { command: "pay", rid: `PAY ${id}` }, () => {});
  order(5, "Derby");
  order(6, "Regatta");
  // Settles order 6 before the wait, so no alert may name Regatta.
  backend.answer("PAY 6");
  vi.advanceTimersByTime(30_000);
  order(5, "Derby");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual([
    "Derby\nMONEY_REQUEST.LOOK_FIRST",
    "Derby\nUNKNOWN",
  ]);
  for (const { actions } of alertQueue.alerts) actions[0]?.onPressed?.();
  expect(openList.mock.calls).toEqual([[5], [5]]);
  requests.dispose();
});
