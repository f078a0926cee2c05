import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { RealityCheckClock } from "./RealityCheckClock";

const pnl = "GET_CLIENT_CURRENT_SESSION_SLOT_PL";

let backend: FakeBackend;
let player: FakePlayer;
let clock: RealityCheckClock;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  clock = new RealityCheckClock(backend, player);
  clock.start();
});
afterEach(() => clock.dispose());

const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);

test("who goes from game to game is reminded in time, and again only after an answer", () => {
  // A quarter of an hour, in three games, with a look around in between.
  for (const _ of [1, 2]) {
    const leave = clock.play(900);
    pass(400);
    leave();
    pass(5000);
  }
  const leave = clock.play(900);
  pass(99);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect([clock.isDue, clock.playedSeconds]).toEqual([true, 900]);
  const details = { CasinoDudTotal: 12.5, CasinoWinTotal: "20", Profitness: 7.5 };
  backend.answer(pnl, { details });
  expect(clock.pnl.value?.profit.toString()).toBe("7.5");

  // The game has closed by itself.
  leave();
  expect(clock.isDue).toBe(false);
  clock.play(900);
  pass(1);
  expect(clock.isDue).toBe(true);
  clock.startAnew();
  pass(899);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect(clock.isDue).toBe(true);
});

test("a new interval counts from the last reminder, another player from the start", () => {
  clock.play(0);
  pass(5000);
  expect(clock.isDue).toBe(false);
  clock.play(6000);
  pass(999);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });
  player.forget();
  expect([clock.isDue, clock.pnl.value]).toEqual([false, undefined]);
  pass(5999);
  expect(clock.isDue).toBe(false);
});
