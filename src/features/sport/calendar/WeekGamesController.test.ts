/*
 * Runs the week's list of games against a fake backend and a set clock, and reads the asked time
 * range out of the requests that were sent. Selecting a day opens the subscription; moving the
 * clock afterwards shows when the list is asked for again, and from which time on.
 */
import { afterEach, expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { listWeek } from "./listWeek";
import { WeekGamesController } from "./WeekGamesController";

// Puts TZ back, since it decides which instants a calendar day covers.
afterEach(() => vi.unstubAllEnvs());

/** The start times that the latest request asks for. */
function askedTimes(backend: FakeBackend) {
  const request = JSON.stringify(backend.takeSent().at(-1));
  const [, from, to] = /"@gte":(\d+),"@lt":(\d+)/.exec(request) ?? [];
  // Requests count in seconds, Date in milliseconds. If nothing matched, toISOString throws a
  // RangeError for the invalid date.
  return [from, to].map((time) => new Date(Number(time) * 1000).toISOString());
}

test("a week has seven days in a row, also when the clocks change", () => {
  vi.stubEnv("TZ", "Europe/Berlin");
  // The next day has 23 hours.
  vi.setSystemTime("2026-03-28T22:30:00Z");
  // It is 23:30 on the 28th in Berlin. Adding 24 hours would lead to 00:30 on the 30th and skip
  // the 29th.
  expect(listWeek().map((day) => day.slice(5))).toEqual(
    "03-28 03-29 03-30 03-31 04-01 04-02 04-03".split(" "),
  );
  const backend = new FakeBackend();
  const list = new WeekGamesController(backend);
  list.selectDay("2026-03-28");
  // Today's range starts at the present moment, not at midnight.
  expect(askedTimes(backend)).toEqual(["2026-03-28T22:30:00.000Z", "2026-03-28T22:59:59.000Z"]);
  list.selectDay("2026-03-29");
  // From midnight to midnight these are only 23 hours: Berlin is one hour ahead of UTC at the
  // start and two at the end.
  expect(askedTimes(backend)).toEqual(["2026-03-28T23:00:00.000Z", "2026-03-29T21:59:59.000Z"]);
  list.dispose();
});

test("a day that has passed on the open page gives way to the new one", () => {
  vi.stubEnv("TZ", "Europe/Berlin");
  vi.setSystemTime("2026-03-14T20:00:00Z");
  const backend = new FakeBackend();
  const list = new WeekGamesController(backend);
  list.selectDay("2026-03-14");
  // Setting the clock runs no timers; those due within the next minute do the refresh, hence the
  // 07:01 below.
  vi.setSystemTime("2026-03-15T07:00:00Z");
  vi.advanceTimersByTime(60_000);
  expect(list.day).toBe("2026-03-15");
  expect(askedTimes(backend)).toEqual(["2026-03-15T07:01:00.000Z", "2026-03-15T22:59:59.000Z"]);
  list.dispose();
});

test("games that have begun leave today's list, and those of other days aren't reloaded", () => {
  vi.setSystemTime("2026-03-14T12:00:00Z");
  const backend = new FakeBackend();
  const list = new WeekGamesController(backend);
  list.selectDay(list.day);
  backend.takeSent();
  vi.advanceTimersByTime(10 * 60_000);
  expect(askedTimes(backend)[0]).toBe("2026-03-14T12:10:00.000Z");
  list.selectDay("2026-03-16");
  // Takes away the request for the newly chosen day, so that only a reload could appear below.
  backend.takeSent();
  vi.advanceTimersByTime(10 * 60_000);
  expect(backend.sent).toEqual([]);
  list.dispose();
});

test("the sports keep their order, whichever plays next, and each one's next game comes first", () => {
  const backend = new FakeBackend();
  const list = new WeekGamesController(backend);
  list.selectDay(list.day);
  // Each game's id is its start time, so the ids alone show the order.
  const sportOf = (id: number, ...starts: readonly number[]) => {
    const game = Object.fromEntries(
      starts.map((start_ts) => [start_ts, { id: start_ts, start_ts }]),
    );
    return { id, order: id, region: { 1: { competition: { 1: { game } } } } };
  };
  const data = { sport: { 1: sportOf(1, 300, 200), 3: sportOf(3, 100) } };
  backend.answer("SUBS_WEEK_GAMES", { subid: "7", data });
  // The game at 100 starts first but comes last, because its sport ranks after sport 1.
  expect(list.games.map(({ id }) => id)).toEqual([200, 300, 100]);
  list.dispose();
});
