/*
 * Drives the cash-out through a fake backend and reads the shared alert queue. The success alert
 * waits for a closing delay after the backend accepts, so the tests advance the timers before they
 * look at the queue.
 */
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { openMyBets } from "~tests/openMyBets";

test("whoever comes next isn't told what the last player has sold", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const myBets = openMyBets(backend, player);
  const sell = () => {
    myBets.cashOut.sendCashOut({ dudId: 7, price: new Decimal(9.5) }, 0, () => {});
    backend.answer("CASH_OUT", { details: { price: 9.5 } });
  };
  sell();
  // The sale is accepted but its alert is still waiting here, so forgetting the player has to
  // cancel it.
  player.forget();
  vi.advanceTimersByTime(1000);
  expect([alertQueue.alerts, myBets.cashOut.isCashingOut(7)]).toEqual([[], false]);
  // Selling bet 7 again works only if its sold mark was cleared too; otherwise the order would be
  // ignored.
  sell();
  vi.advanceTimersByTime(1000);
  expect(alertQueue.alerts).toHaveLength(1);
  myBets.dispose();
});

test.each([
  [undefined, "CASH_OUT_COMPLETED"],
  [9.5, "CASH_OUT_COMPLETED"],
  [4, "PARTIAL_CASH_OUT_COMPLETED"],
])("with an offer of 9.50, selling %s is announced as %s", (part, title) => {
  const backend = new FakeBackend();
  const myBets = openMyBets(backend);
  const partialPrice = part === undefined ? undefined : new Decimal(part);
  myBets.cashOut.sendCashOut({ dudId: 7, price: new Decimal(9.5), partialPrice }, 0, () => {});
  backend.answer("CASH_OUT", { details: { price: part ?? 9.5 } });
  vi.advanceTimersByTime(1000);
  expect(alertQueue.alerts).toMatchObject([{ title: `COUPON.CASH_OUT.${title}` }]);
  myBets.dispose();
});
