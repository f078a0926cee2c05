import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { emptyRaceInfo, type RaceInfoModel } from "@/features/sport/event/RaceInfoModel";
import { FakeBackend } from "~tests/FakeBackend";
import { UpcomingRacesController } from "./UpcomingRacesController";

const treeOf = (game: JsonObject) => ({
  31: { id: 31, region: { 1: { id: 1, competition: { 2: { id: 2, game } } } } },
});

test("the cards of the next ten races load in parallel, and each new race loads its own", async () => {
  const backend = new FakeBackend();
  const asked = new Map<number, (card: RaceInfoModel) => void>();
  const signals = new Map<number, AbortSignal>();
  const upcoming = new UpcomingRacesController("horseRacing", backend, (gameId, signal) => {
    signals.set(gameId, signal);
    return new Promise((resolve) => asked.set(gameId, resolve));
  });
  upcoming.start();
  const races = Array.from({ length: 12 }, (_, index) => [
    index,
    { id: index, start_ts: 100 - index },
  ]);
  const data = { sport: treeOf(Object.fromEntries(races)) };
  backend.answer("UPCOMING_RACES_horseRacing", { subid: "5", data });
  const ids = () => upcoming.games.map(({ id }) => id);
  expect(ids()).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2]);
  expect([...asked.keys()]).toEqual(ids());

  const card = { ...emptyRaceInfo, distanceText: "2m" };
  asked.get(10)?.(card);
  await Promise.resolve();
  backend.push("5", { sport: treeOf({ 11: null }) });
  expect(ids()).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect([...asked.keys()]).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect([upcoming.raceInfoOf(10), upcoming.raceInfoOf(1)]).toEqual([card, undefined]);
  expect([signals.get(11)?.aborted, signals.get(10)?.aborted]).toEqual([true, false]);
  upcoming.dispose();
  expect(signals.get(2)?.aborted).toBe(true);
});

test.each([
  ["right", 0, [2, 3]],
  ["fast", 600, [1, 2, 3]],
])("a race leaves when it starts, if the phone's clock is %s", async (_, fast, left) => {
  const now = Math.floor(Date.now() / 1000) - fast;
  const backend = new FakeBackend();
  const upcoming = new UpcomingRacesController("horseRacing", backend, async () => emptyRaceInfo);
  upcoming.start();
  const starts = [1, 11, 12].map((minutes, index) => [index + 1, now + minutes * 60] as const);
  const races = starts.map(([id, start_ts]) => [id, { id, start_ts }]);
  const data = { sport: treeOf(Object.fromEntries(races)) };
  backend.answer("UPCOMING_RACES_horseRacing", { subid: "5", data });
  await vi.advanceTimersByTimeAsync(90_000);
  expect(upcoming.games.map(({ id }) => id)).toEqual(left);
  upcoming.dispose();
});
