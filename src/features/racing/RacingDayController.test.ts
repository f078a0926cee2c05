/*
 * Runs the controller of racing days against a fake backend: how races are sorted into tabs, how a
 * pushed removal changes the selection, and when races far ahead are requested. Each test starts a
 * controller, answers its first request by `rid` and disposes of it at the end. The `subid` in an
 * answer is what later pushes refer to.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { RacingDayController, racesOfTab } from "./RacingDayController";
import { racingTabTitle } from "./racingTabs";

const rid = "RACING_DAY-RacingTabTypeEnum.racingDay_horseRacing";

// Months count from zero, so this is 14 March 2026, 21:00 local time, a Saturday.
beforeEach(() => vi.setSystemTime(new Date(2026, 2, 14, 21)));

/**
 * Start times are in seconds, while `getTime` gives milliseconds.
 */
const at = (day: number, hours: number, minutes = 0) =>
  new Date(2026, 2, day, hours, minutes).getTime() / 1000;

const treeOf = (starts: Readonly<Record<number, number | null>>): JsonObject => {
  // A start of null puts null in place of the race, which is how a push removes one.
  const game = Object.fromEntries(
    Object.entries(starts).map(([id, start]) => [id, start && { id: Number(id), start_ts: start }]),
  );
  const competition = { 2: { id: 2, game } };
  return { sport: { 31: { id: 31, region: { 1: { id: 1, competition } } } } };
};

test("each day with races has its tab; what comes next doesn't end at midnight", () => {
  const backend = new FakeBackend();
  const days = new RacingDayController("horseRacing", backend);
  days.start();
  // Race 3 began an hour ago, race 2 starts a minute before midnight and race 1 at midnight. No
  // race is on the 17th, so that day gets no tab.
  const data = treeOf({
    ...{ 1: at(15, 0), 2: at(14, 23, 59), 3: at(14, 20), 4: at(16, 9), 5: at(18, 9) },
  });
  backend.answer(rid, { subid: "5", data });
  expect(days.tabs.map(racingTabTitle)).toEqual([
    "RACING.HORSE_RACING.TABS.NEXT_OFF.TITLE",
    "RACING.HORSE_RACING.TABS.TODAY.TITLE",
    "RACING.HORSE_RACING.TABS.TOMORROW.TITLE",
    expect.stringMatching(/Mon/i),
    expect.stringContaining("18"),
    "RACING.HORSE_RACING.TABS.FUTURE_RACES.TITLE",
    "RACING.HORSE_RACING.TABS.SPECIALS.TITLE",
  ]);
  const listed = (tab: string) => racesOfTab(tab, days.listOf(tab).games).map(({ id }) => id);
  // Ordered by start, across midnight and without race 3, which has begun; the tab for today still
  // lists it.
  expect(listed("nextOff")).toEqual([2, 1]);
  expect([listed("2026-03-14"), listed("2026-03-15")]).toEqual([[3, 2], [1]]);

  days.selectTab("2026-03-14");
  // Race 3 is still left today, so the selected tab stays. Once it goes too, the day has no tab
  // and the selection falls back to "nextOff".
  backend.push("5", treeOf({ 2: null }));
  expect(days.selectedTab).toBe("2026-03-14");
  backend.push("5", treeOf({ 3: null }));
  expect(days.selectedTab).toBe("nextOff");
  days.dispose();
});

test("a race far ahead leads to those that are run beside it", () => {
  const backend = new FakeBackend();
  const days = new RacingDayController("horseRacing", backend);
  days.start();
  backend.answer(rid, { subid: "5", data: treeOf({ 1: at(15, 9) }) });
  days.selectTab("futureRaces");
  const data = treeOf({ 2: at(28, 9) });
  backend.answer("FUTURE_RACING_horseRacing_futureRaces", { subid: "6", data });
  // No race is on the 29th, yet asking with race 1 still gives the list that holds it.
  const found = ["2026-03-15", "2026-03-28", "2026-03-29"].map((day) =>
    days.listOn(day, 1).games.map(({ id }) => id),
  );
  expect(found).toEqual([[1], [2], [1]]);
  days.dispose();
});

test("a race far ahead that was found elsewhere leads there, too", () => {
  const backend = new FakeBackend();
  const days = new RacingDayController("horseRacing", backend);
  days.start();
  backend.answer(rid, { subid: "5", data: treeOf({ 1: at(15, 9) }) });
  // Drops what `start` has sent, so that the next check sees only what `lookFor` sends. The 15th
  // is already loaded and needs no request.
  backend.takeSent();
  days.lookFor("2026-03-15");
  expect(backend.sent).toEqual([]);
  days.lookFor("2026-03-28");
  const listener = vi.fn();
  days.addListener(listener);
  const shown = () => {
    const { status, games } = days.listOn("2026-03-28");
    return [status, ...games.map(({ id }) => id)];
  };
  expect(shown()).toEqual(["loading"]);
  // The answer for the specials alone is enough to end the loading and to notify the listener.
  const data = treeOf({ 2: at(28, 9) });
  backend.answer("SPECIALS_RACING_horseRacing_specials", { subid: "6", data });
  expect([shown(), listener.mock.calls.length > 0]).toEqual([["loaded", 2], true]);
  days.dispose();
});

test("races far ahead are requested once, and again after an error", () => {
  const backend = new FakeBackend();
  const days = new RacingDayController("horseRacing", backend);
  days.start();
  backend.takeSent();
  // Taking the messages also empties the list, so each call reports only what was sent since the
  // last one.
  const asked = () => backend.takeSent().map(({ rid }) => rid);
  days.selectTab("specials");
  days.selectTab("nextOff");
  days.selectTab("specials");
  expect(asked()).toEqual(["SPECIALS_RACING_horseRacing_specials"]);
  backend.refuse("SPECIALS_RACING_horseRacing_specials");
  expect(days.listOf("specials").status).toBe("error");
  // Selecting the tab again sent nothing new above; after the refusal, `refresh` sends the same
  // request once more.
  days.listOf("specials").refresh();
  expect(asked()).toEqual(["SPECIALS_RACING_horseRacing_specials"]);
  days.dispose();
});
