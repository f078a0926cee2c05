/*
 * Runs `UpcomingRacesController` against a fake backend, to check which race cards are requested
 * or aborted as the list changes, and when races leave it. Both tests start the controller, answer
 * its request under the subscription id "5", push changes under the same id and then read `games`.
 * The second also moves the clock forward between the steps.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { emptyRaceInfo, type RaceInfoModel } from "@/features/sport/event/RaceInfoModel";
import { FakeBackend } from "~tests/FakeBackend";
import { UpcomingRacesController } from "./UpcomingRacesController";

/**
 * A push needs the same nesting as the first answer, so that it reaches the same competition.
 * `null` in place of a game removes it.
 */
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
  // Start times fall as ids rise: race 11 starts at 89 and race 0 at 100. Sorted by start, the ids
  // run backwards, and the limit of ten cuts off 1 and 0.
  const races = Array.from({ length: 12 }, (_, index) => [
    index,
    { id: index, start_ts: 100 - index },
  ]);
  const data = { sport: treeOf(Object.fromEntries(races)) };
  backend.answer("UPCOMING_RACES_horseRacing", { subid: "5", data });
  const ids = () => upcoming.games.map(({ id }) => id);
  expect(ids()).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2]);
  // No promise has been resolved yet, so ten requests can only be there if none waits for another.
  expect([...asked.keys()]).toEqual(ids());

  const card = { ...emptyRaceInfo, distanceText: "2m" };
  asked.get(10)?.(card);
  // Lets `loadRaceInfo` resume and store the card before the next push.
  await Promise.resolve();
  backend.push("5", { sport: treeOf({ 11: null }) });
  expect(ids()).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  // Race 1 moves up into the free tenth place. The nine that stay aren't asked for again.
  expect([...asked.keys()]).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect([upcoming.raceInfoOf(10), upcoming.raceInfoOf(1)]).toEqual([card, undefined]);
  // An answered request stays unaborted for as long as its race is listed.
  expect([signals.get(11)?.aborted, signals.get(10)?.aborted]).toEqual([true, false]);
  upcoming.dispose();
  expect(signals.get(2)?.aborted).toBe(true);
});

test.each([
  ["right", 0, [3, 4]],
  ["ten minutes fast", 600, [1, 2, 3, 4]],
])("races leave when they start, if the phone's clock is %s", async (_, fast, left) => {
  // With 600, the race at `now + 60` seems to have started 540 seconds ago on this phone.
  const now = Math.floor(Date.now() / 1000) - fast;
  const backend = new FakeBackend();
  const upcoming = new UpcomingRacesController("horseRacing", backend, async () => emptyRaceInfo);
  upcoming.start();
  // The first has started while the answer was on its way.
  const starts = [-2, 60, 1500, 1600].map((seconds, index) => [index + 1, now + seconds] as const);
  const races = starts.map(([id, start_ts]) => [id, { id, start_ts }]);
  const data = { sport: treeOf(Object.fromEntries(races)) };
  backend.answer("UPCOMING_RACES_horseRacing", { subid: "5", data });
  await vi.advanceTimersByTimeAsync(50_000);
  // Ten seconds before its start, race 2 is put off from 60 to 70. It must still be listed at 65
  // seconds and be gone at 80.
  backend.push("5", { sport: treeOf({ 2: { start_ts: now + 70 } }) });
  await vi.advanceTimersByTimeAsync(15_000);
  expect(upcoming.games).toHaveLength(left.length + (fast ? 0 : 1));
  await vi.advanceTimersByTimeAsync(15_000);
  expect(upcoming.games.map(({ id }) => id).sort()).toEqual(left);
  await vi.advanceTimersByTimeAsync(1_500_000);
  // After 1580 seconds, only the race at 1600 is left. With the fast clock all four stay, since
  // only the backend may remove them.
  expect(upcoming.games).toHaveLength(fast ? 4 : 1);
  upcoming.dispose();
});
