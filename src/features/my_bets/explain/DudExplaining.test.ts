/*
 * Drives the explanation loader through a fake backend and simulated time. Taps, answers and a
 * refusal follow each other in a fixed order, and each step relies on the loading state left by
 * the one before.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";

test("one explanation is loaded at a time, and requests time out", () => {
  const backend = new FakeBackend();
  const myBets = openMyBets(backend);
  myBets.reload();
  const bets = [placedBet(7), placedBet(8), placedBet(9, { events: [] })];
  backend.answer("GET_DUD_HISTORY", { details: { bets } });
  backend.takeSent();
  const show = vi.fn();
  const { explaining } = myBets;
  const tap = (dudId: number) => explaining.requestDudExplanation(dudId, show);
  const alerts = () => alertQueue.alerts.map(({ title }) => title);

  // Bet 9 has no events, so its tap sends nothing and leaves the loader free. Bet 7 then takes it,
  // and the tap on bet 8 is turned away.
  tap(9);
  tap(7);
  tap(8);
  expect([explaining.explainingDudId, backend.takeSent().length]).toEqual([7, 1]);
  vi.advanceTimersByTime(30_000);
  expect([explaining.explainingDudId, alerts()]).toEqual([undefined, ["LOADING.ERROR_TEXT"]]);

  // A late answer to the timed-out request must be ignored.
  tap(8);
  backend.answer("DUD_EXPLAIN", { details: { explanation: { verdict: "Bet 7 was lost." } } });
  const sources = [{ url: "https://news.test", title: "News" }];
  backend.answer("DUD_EXPLAIN_2", { details: { explanation: { verdict: "0:2" }, sources } });
  expect(show.mock.calls).toEqual([[{ explanation: { verdict: "0:2" }, sources }]]);

  // Accepted because the answer for bet 8 has ended the loading.
  tap(7);
  backend.refuse("DUD_EXPLAIN", "1", "Too early");
  expect(alerts()).toEqual(["LOADING.ERROR_TEXT", "Too early"]);
  myBets.dispose();
});
