/*
 * Drives a `ResultsController` for finished games through a `FakeBackend`: each test loads or
 * filters, looks at the requests with `takeSent`, and answers or refuses them by request id.
 * Covered are the dates sent, reloads after a disconnect or at a new day, the parsing of uneven
 * rows, and answers that come too late. A new controller and backend are made for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import type { ResultsRegionModel } from "./parseResultGames";
import { ResultsController } from "./ResultsController";

/**
 * The request id of the results, used both to pick them out of what was sent and to answer them.
 */
const finished = "GET_FINISHED_MATCHES_RESULT";

let backend: FakeBackend;
let controller: ResultsController;

beforeEach(() => {
  // Days are local ones. On the dates used here, Berlin's midnight is 23:00 UTC of the day before,
  // so mixing up local and UTC days would show.
  vi.stubEnv("TZ", "Europe/Berlin");
  backend = new FakeBackend();
  controller = new ResultsController("finished", backend);
});

afterEach(() => {
  controller.dispose();
  vi.unstubAllEnvs();
});

/**
 * The competition's id is the length of its name: "Cup" gets 3, "League" 6. Names of equal length
 * would therefore share an id. `more` is spread last, so it can replace any default.
 */
const row = (game_id: unknown, region_id: unknown, competition: string, more: JsonObject = {}) =>
  ({
    ...{ game_id, region_id, competition_id: competition.length, competition_name: competition },
    ...{ scores: "1:0", sport_id: "1", ...more },
  }) as JsonObject;

const answer = (rid: string, ...game: JsonObject[]) => backend.answer(rid, { games: { game } });

/**
 * Shortens the tree to what the tests compare, such as `[30, "Cup 1,3"]`: the region's id, then
 * each competition with the ids of its games.
 */
const outline = (regions: readonly ResultsRegionModel[]) =>
  regions.map(({ regionId, competitions }) => [
    regionId,
    ...competitions.map(
      ({ competitionName, games }) => `${competitionName} ${games.map(({ gameId }) => gameId)}`,
    ),
  ]);

const seconds = (time: string) => Date.parse(time) / 1000;

test("today's results are requested, or those of a period, which the backend dates two hours earlier", () => {
  controller.load();
  const [results, competitions] = backend.takeSent();
  const today = { from_date: seconds("2026-03-13T23:00Z"), to_date: seconds("2026-03-14T18:00Z") };
  expect(results?.params).toEqual({ ...today, is_date_ts: 1, live: 0, sport_id: 1 });
  expect(competitions?.params).toEqual(today);

  const period = { start: "2026-03-01", end: "2026-03-02" };
  controller.applyFilter({ sportId: 4, sportName: "Tennis", competitionId: 7, period });
  const [ofPeriod, offered] = backend.takeSent();
  // The end day counts in full: its last second, 23:59:59 in Berlin, is 22:59:59 UTC.
  const [from_date, to_date] = [seconds("2026-02-28T23:00Z"), seconds("2026-03-02T22:59:59Z")];
  // Two hours are 7200 seconds. The shift applies to the results' request; the one for
  // competitions keeps the plain dates.
  const filed = { from_date: from_date - 7200, to_date: to_date - 7200 };
  expect(ofPeriod?.params).toMatchObject({ ...filed, sport_id: 4, competition_id: 7 });
  expect(offered?.params).toEqual({ from_date, to_date });
});

test("results that a disconnect has interrupted are requested again", () => {
  controller.load();
  // Takes the first, unanswered requests out of the way, so the next `takeSent` shows what the
  // reconnect caused.
  backend.takeSent();
  backend.reconnect();
  expect(backend.takeSent().map(({ rid }) => rid)).toContain(finished);
  answer(finished, row(1, 2, "Cup"));
  expect([controller.results.status, controller.results.value.length]).toEqual(["loaded", 1]);
});

test("an open page loads the scores again after a disconnect", () => {
  controller.load();
  answer(finished, row(1, 2, "Cup"));
  const stopFollowing = controller.followDay();
  backend.takeSent();
  backend.reconnect();
  // Exactly one: these results were already answered, so it's `followDay` that asks again, and it
  // must not double a request.
  expect(backend.takeSent().filter(({ rid }) => rid === finished)).toHaveLength(1);
  stopFollowing();
});

test("a page left open overnight loads the new day", () => {
  controller.load();
  answer(finished, row(1, 2, "Cup"));
  const stopFollowing = controller.followDay();
  backend.takeSent();
  // Moves the clock past midnight without running any timers, as when a device sleeps. The 60
  // seconds of timers that follow must be enough to notice the new day.
  vi.setSystemTime("2026-03-15T07:00:00Z");
  vi.advanceTimersByTime(60_000);
  expect(controller.results.value).toEqual([]);
  expect(backend.takeSent()[0]?.params).toMatchObject({ from_date: seconds("2026-03-14T23:00Z") });
  stopFollowing();
  // Another day passes after following was stopped, and nothing may be requested.
  vi.setSystemTime("2026-03-16T07:00:00Z");
  vi.advanceTimersByTime(60_000);
  expect(backend.takeSent()).toEqual([]);
});

test("yesterday's games don't pass for today's while the answer is on its way", () => {
  controller.load();
  answer(finished, row(1, 2, "Cup"));
  controller.load();
  // Still the same day, so the old results stay visible during the reload.
  expect(controller.results.value).toHaveLength(1);
  vi.setSystemTime("2026-03-15T07:00:00Z");
  controller.load();
  expect(controller.results.value).toEqual([]);
});

test("rows become regions and competitions; one odd value costs no more than itself", () => {
  controller.load();
  answer(
    finished,
    row("1", 30, "Cup"),
    row("2", "4", "b"),
    row(3, 30, "Cup", { scores: { home: 1 }, date: "soon", team1_name: null }),
    row(undefined, 30, "Cup"),
    row("5", 4, "League"),
  );
  expect(controller.results.status).toBe("loaded");
  // The text "4" and the number 4 are one region. The row without a game id is dropped, and the
  // order differs from that of the rows.
  expect(outline(controller.results.value)).toEqual([
    [4, "League 5", "b 2"],
    [30, "Cup 1,3"],
  ]);
  // Game 3, whose odd values became an empty text or 0 while the rest of its row was kept.
  const odd = controller.results.value[1]?.competitions[0]?.games[1];
  expect(odd).toMatchObject({ scores: "", date: 0, team1Name: "" });
});

test("an answer without a list is a day without games, not an error", () => {
  controller.load();
  backend.answer(finished, { games: null });
  backend.answer("GET_ACTIVE_COMPETITIONS_FINISHED", {});
  expect(controller.results).toMatchObject({ status: "loaded", value: [] });
  expect(controller.competitions.status).toBe("loaded");
});

test("a late answer doesn't fill another filter, and a refusal isn't 'no results'", () => {
  controller.load();
  controller.applyFilter({ sportId: 4, sportName: "Tennis" });
  answer(finished, row("1", 1, "Football league"));
  expect(controller.results.value).toEqual([]);
  expect(controller.results.status).toBe("loading");
  // The second request went out while the first was unanswered, hence the suffix in its id.
  backend.refuse(`${finished}_2`);
  expect(controller.results.status).toBe("error");
  // The new filter has the same period, none, so the competitions weren't requested anew. Their
  // first load is still open, and the refusal of the results doesn't touch it.
  expect(controller.competitions.status).toBe("loading");

  controller.results.load();
  answer(finished, row("2", 1, "Open"));
  expect(outline(controller.results.value)).toEqual([[1, "Open 2"]]);
});
