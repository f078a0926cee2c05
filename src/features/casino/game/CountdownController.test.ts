import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { CountdownController } from "./CountdownController";

const pnl = "GET_CLIENT_CURRENT_SESSION_SLOT_PL";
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

test("the reality check comes after each interval, and waits for its answer", () => {
  clock.startForGame("1001", false);
  // The profile comes later, and again with each new balance.
  clock.setRealityCheckInterval(600);
  pass(300);
  clock.setRealityCheckInterval(600);
  pass(299);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual([pnl]);
  const details = { CasinoDudTotal: 12.5, CasinoWinTotal: "20", Profitness: 7.5 };
  backend.answer(pnl, { details });
  expect(clock.realityCheck).toMatchObject({ elapsed: 600, pnl: { profit: { d: [7, 5000000] } } });

  pass(1000);
  expect(asked()).toEqual([]);
  clock.continuePlaying();
  expect(clock.realityCheck).toBeUndefined();
  pass(599);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual([pnl]);
});

test("a player who was elsewhere at the second itself is reminded all the same, amounts or not", () => {
  clock.setRealityCheckInterval(600);
  clock.startForGame("1001", false);
  vi.setSystemTime(Date.now() + 3_000_000);
  pass(1);
  backend.refuse(pnl);
  expect(clock.realityCheck).toEqual({ elapsed: 3001, pnl: undefined });
});

test("a new interval counts from the last reality check; without one there is none", () => {
  clock.startForGame("1001", false);
  pass(5000);
  expect(asked()).toEqual([]);
  clock.setRealityCheckInterval(600);
  pass(1);
  expect(asked()).toEqual([pnl]);
  backend.refuse(pnl);
  clock.continuePlaying();
  clock.setRealityCheckInterval(1800);
  pass(1799);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual([pnl]);
});

test("what the game brings is asked for every five seconds, once the last answer is there", () => {
  const start = Math.floor(Date.now() / 1000);
  clock.startForGame("1001", true);
  pass(5);
  const params = { from_date: start, to_date: start + 5, game_id: "1001" };
  expect(backend.takeSent()).toMatchObject([{ command: "get_net_winning_report", params }]);
  pass(7);
  expect(asked()).toEqual([]);
  backend.answer(netWin, { details: { Result: { NetWiniing: -3.2 } } });
  expect(clock.netWin.toString()).toBe("-3.2");
  pass(2);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual([netWin]);

  clock.dispose();
  pass(60);
  expect(asked()).toEqual([]);
});
