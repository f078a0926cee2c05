/*
 * Drives the countdown with a fake clock and a fake backend, and checks when it asks for the net
 * win and how it reads the answer.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { CountdownController } from "./CountdownController";

const netWin = "GET_NET_WINNING_REPORT";

let backend: FakeBackend;
let clock: CountdownController;

beforeEach(() => {
  backend = new FakeBackend();
  clock = new CountdownController(backend);
});
afterEach(() => clock.dispose());

const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);
const asked = () => backend.takeSent().map(({ rid }) => rid);

test("polls the net win every five seconds, but never with two requests at once", () => {
  const start = Math.floor(Date.now() / 1000);
  clock.startForGame("1001", true);
  pass(5);
  const params = { from_date: start, to_date: start + 5, game_id: "1001" };
  expect(backend.takeSent()).toMatchObject([{ command: "get_net_winning_report", params }]);
  // At 12 seconds the first request is still unanswered, so no other may follow. The answer then
  // sets the next one to 12 - 2 + 5 = 15 seconds: none at 14, one at 15.
  pass(7);
  expect(asked()).toEqual([]);
  backend.answer(netWin, { details: { Result: { NetWiniing: -3.2 } } });
  expect(clock.netWin.toString()).toBe("-3.2");
  pass(2);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual([netWin]);

  // Disposing has to stop the timer. `afterEach` disposes the same controller once more, so a
  // second call must do no harm.
  clock.dispose();
  pass(60);
  expect(asked()).toEqual([]);
});
