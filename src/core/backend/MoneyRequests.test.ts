import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { MoneyRequests } from "./MoneyRequests";

test("a late answer to one order doesn't free the way past the next, for the same thing", () => {
  const backend = new FakeBackend();
  const doubt = { title: "UNKNOWN", question: "AGAIN?", listName: "LIST", openList() {} };
  const requests = new MoneyRequests<number>(backend, doubt);
  const tap = () => requests.send(5, { command: "pay", rid: "PAY" }, () => {});
  tap();
  vi.advanceTimersByTime(30_000);
  tap();
  alertQueue.alerts
    .at(-1)
    ?.actions.find(({ label }) => label === "MONEY_REQUEST.AGAIN")
    ?.onPressed?.();
  backend.answer("PAY");
  tap();
  expect([requests.isUnderWay(5), backend.takeSent().length]).toEqual([true, 2]);
  requests.dispose();
});
