/*
 * Runs the clock on fakes and Vitest's fake timers, and checks at which second a reminder becomes
 * due. Fresh fakes and a started clock are set up before each test. The tests open games with
 * `play`, close them with the disposer it returns, let time pass, and look at `isDue` just before
 * and just after the expected second.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { RealityCheckClock } from "./RealityCheckClock";

const pnl = "GET_CLIENT_CURRENT_SESSION_SLOT_PL";

let backend: FakeBackend;
let player: FakePlayer;
let phone: FakePhone;
let clock: RealityCheckClock;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  phone = new FakePhone();
  startClock();
});
afterEach(() => clock.dispose());

/**
 * Also used by `restart`, where the new clock gets the same player and the same phone storage as
 * the one before it.
 */
function startClock() {
  clock = new RealityCheckClock(backend, player, phone.preferences);
  clock.start();
}

const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);

test("who goes from game to game is reminded in time, and again only after an answer", () => {
  // 15 minutes of play in three games. The pauses between them don't count.
  for (const _ of [1, 2]) {
    const dispose = clock.play(900);
    pass(400);
    dispose();
    pass(5000);
  }
  const dispose = clock.play(900);
  pass(99);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect([clock.isDue, clock.playedSeconds]).toEqual([true, 900]);
  const details = { CasinoDudTotal: 12.5, CasinoWinTotal: "20", Profitness: 7.5 };
  backend.answer(pnl, { details });
  expect(clock.pnl.value?.profit.toString()).toBe("7.5");

  // The game closes with the reminder still open.
  dispose();
  expect(clock.isDue).toBe(false);
  clock.play(900);
  // The 900 seconds are still unanswered, so the new game's reminder is due at once. `play` itself
  // sets `isDue` to false, and the timer needs a moment to fire.
  pass(1);
  expect(clock.isDue).toBe(true);
  clock.restart();
  pass(899);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect(clock.isDue).toBe(true);
});

test("a new interval counts from the last reminder, another player from the start", () => {
  clock.play(9000);
  pass(5000);
  expect(clock.isDue).toBe(false);
  // The 5000 seconds played so far are carried over, so 1000 of the new 6000 are left.
  clock.play(6000);
  pass(999);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });
  player.forget();
  expect([clock.isDue, clock.pnl.value]).toEqual([false, undefined]);
  // The game is still open and its interval still 6000, but the count is back at 0, so the full
  // 6000 seconds have to pass again.
  pass(5999);
  expect(clock.isDue).toBe(false);
});

/** As if the phone killed the app: drops what the clock saves on `dispose`. */
function restart() {
  // Copied before `dispose`, because closing the clock saves once more. Writing the copy back
  // leaves only what the regular saves had stored.
  const kept = [...phone.stored];
  clock.dispose();
  for (const [key, value] of kept) phone.stored.set(key, value);
  startClock();
}

test("who ends the app before it's time, or changes accounts, is reminded in time; others start from nothing", () => {
  player.load({ id: 7 });
  clock.play(900);
  pass(840);
  restart();
  player.load({ id: 8, owner_id: 7 });
  clock.play(900);
  // Saves come every 5 seconds, so at least 835 of the 840 seconds survive, and the reminder is
  // due after 60 to 65 more. Account 8 belongs to owner 7, so it goes on with the same time.
  pass(59);
  expect(clock.isDue).toBe(false);
  pass(6);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });
  restart();
  clock.play(900);
  pass(1);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });

  player.load({ id: 9 });
  pass(899);
  expect(clock.isDue).toBe(false);
  player.forget();
  player.load({ id: 7 });
  pass(1);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });
});

test.each([
  ["in the same game", () => undefined],
  ["in the next game", (leave: () => void) => leave()],
  ["after a restart", restart],
])("what was played without a reminder doesn't count once there is one: %s", (_when, goOn) => {
  player.load({ id: 7 });
  const dispose = clock.play(0);
  pass(10_800);
  goOn(dispose);
  player.load({ id: 7 });
  // `play` takes over the played time while the interval is still 0, so the three hours add
  // nothing and the 900 seconds start here.
  clock.play(900);
  pass(899);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect([clock.isDue, clock.playedSeconds]).toEqual([true, 900]);
  backend.answer(pnl, { details: {} });
});

test("a game that closes over another one leaves the reminder to that", () => {
  clock.play(900);
  pass(300);
  const dispose = clock.play(900);
  pass(300);
  dispose();
  // 300 seconds in one game and 300 with both open make 600, as overlapping games aren't counted
  // twice. 299 more give 899.
  pass(299);
  expect(clock.isDue).toBe(false);
  pass(1);
  expect(clock.isDue).toBe(true);
  backend.answer(pnl, { details: {} });
});
