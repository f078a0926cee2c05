/*
 * Drives `PrematchSportsController` through a `FakeBackend`: a test answers, pushes or refuses by
 * request name, then checks the sports, the status and the requests that went out. Before each
 * test a new backend, filter and controller are built and the first menu request is sent, so a
 * test begins with that request unanswered. Subscription ids count up from "1" as menus are
 * answered. A request name gets the suffix `_2` while an earlier request of that name is still
 * unanswered, so the names in the expectations depend on what was answered before.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import type { SportListMode } from "./liveRequests";
import { PrematchSportsController } from "./PrematchSportsController";
import { buildTimeFilters } from "./PrematchTimeFilter";
import { SportFilterController } from "./SportFilterController";
import { noFilter } from "./SportFilterState";

const [football, tennis, counterStrike] = [1, 4, 75];
/**
 * These are the shared filter objects, not copies. That matters because `secondsAhead` recognises
 * `today` by identity. The cast to `never` lets them be passed without a check for undefined.
 */
const [all, today, threeHours] = buildTimeFilters("sport") as [never, never, never];

/** Two competitions with 10 and 3 games in one region, and another sport. */
const menu: JsonObject = {
  sport: {
    [football]: {
      id: football,
      order: 1,
      name: "Football",
      region: {
        7: {
          id: 7,
          name: "Northern Isles",
          competition: {
            20: { id: 20, name: "Lantern Cup", order: 5, game: 10 },
            21: { id: 21, name: "Coastal League", order: 2, game: 3 },
          },
        },
      },
    },
    [tennis]: {
      id: tennis,
      order: 2,
      region: { 8: { id: 8, competition: { 30: { id: 30, game: 4 } } } },
    },
  },
};

const knowledge = {
  // Games 1 and 2 have a stream, game 9 has none. The video tests rest on this border.
  hasVideoStream: (gameId: number) => gameId < 3,
  isFastTvStream: () => false,
  isBoosted: () => false,
  isWatched: () => false,
};

let backend: FakeBackend;
let filter: SportFilterController;
let prematch: PrematchSportsController;

/**
 * An unsubscribe has no `rid`, so its `subid` is shown instead. Calls that ignore the result just
 * drop the requests sent so far.
 */
const sent = () =>
  backend.takeSent().map(({ command, params, rid }) => `${command} ${rid ?? params?.subid}`);

/**
 * The clone keeps pushes that change the tree from reaching `menu`, which the tests share.
 */
const answer = (subid: string, data = menu, rid = "SUBS_PREMATCH_SPORTS") =>
  backend.answer(rid, { subid, data: structuredClone(data) });

/** The condition of the last request on its games. */
const gameCondition = () => {
  const where = backend.sent.at(-1)?.params?.where as JsonObject | undefined;
  return where?.game as JsonObject | undefined;
};

const counts = () => prematch.sports.map(({ id, gamesCount }) => [id, gamesCount]);

function start(mode: SportListMode = "sport") {
  // A test that starts again, for another mode or configuration, must not keep the former
  // controller listening to the same backend and filter.
  prematch?.dispose();
  prematch = new PrematchSportsController(mode, backend, new FakePhone().preferences, filter);
  prematch.start();
}

beforeEach(() => {
  backend = new FakeBackend();
  filter = new SportFilterController();
  // Without knowledge, `applyToIds` lets every id pass, and the video tests would filter nothing.
  filter.learn(knowledge);
  start();
});

afterEach(() => prematch.dispose());

test("regions and sports count the games of their competitions, also after a push", () => {
  answer("1");
  const competitions = () =>
    prematch.sports[0]?.regions[0]?.competitions.map(({ id, gamesCount }) => [id, gamesCount]);
  expect(counts()).toEqual([
    [football, 13],
    [tennis, 4],
  ]);
  // The first entry stands for the whole region.
  expect(competitions()).toEqual([
    [0, 13],
    [21, 3],
    [20, 10],
  ]);
  // Each update builds new sport objects, so tennis stays the same object only because
  // `reuseEqualDeep` puts the former one back.
  const [, untouched] = prematch.sports;
  const region = { 7: { competition: { 20: { game: 11 }, 21: null } } };
  backend.push("1", { sport: { [football]: { region } } });
  // With competition 21 gone, one is left, and the entry for the whole region disappears too. The
  // sport's count follows: 13 becomes 11.
  expect([competitions(), counts()[0]]).toEqual([[[20, 11]], [football, 11]]);
  expect(prematch.sports[1]).toBe(untouched);
  // Darts has no regions, so it counts 0 games but is still listed.
  backend.push("1", { sport: { [football]: null, 9: { id: 9, order: 9, name: "Darts" } } });
  expect(counts()).toEqual([
    [tennis, 4],
    [9, 0],
  ]);
});

test("a time filter reloads the menu, which stays until the answer arrives", () => {
  answer("1");
  sent();
  prematch.selectTimeFilter(threeHours);
  expect(gameCondition()?.start_ts).toEqual({ "@now": { "@gte": 0, "@lt": 10_800 } });
  expect(sent()).toEqual(["unsubscribe 1", "get SUBS_PREMATCH_SPORTS"]);
  expect([prematch.status, counts().length]).toEqual(["loading", 2]);
  answer("2", {});
  expect([prematch.status, counts()]).toEqual(["gameNotFound", []]);
  prematch.selectTimeFilter(all);
  expect(gameCondition()?.start_ts).toEqual({ "@now": { "@gte": 0 } });
});

test("highlights cause no request, and the menu stays subscribed", () => {
  // The configuration has to be set before `start`, since the constructor builds the time filters
  // once.
  setSiteConfigJson({ features: { prematch_highlights: { enabled: true } } });
  start();
  answer("1", menu, "SUBS_PREMATCH_SPORTS_2");
  const names = () => prematch.timeFilters.slice(0, 3).map(({ name }) => name);
  expect(names()).toEqual(["All", "Highlights", "Today"]);
  sent();
  prematch.selectTimeFilter(prematch.timeFilters[1]!);
  expect([prematch.selectedFilter.name, prematch.status, sent()]).toEqual([
    "Highlights",
    "loaded",
    [],
  ]);
  start("eSport");
  expect(names()).toEqual(["All", "Today", "3 hours"]);
});

test("today ends with the player's day, also when the menu stays open for hours", () => {
  vi.setSystemTime(new Date(2026, 2, 14, 23, 59, 30));
  prematch.selectTimeFilter(today);
  // From 23:59:30 to 23:59:59 are 29 seconds.
  expect(gameCondition()?.start_ts).toMatchObject({ "@now": { "@lt": 29 } });
  vi.setSystemTime(new Date(2026, 2, 15, 7, 50));
  vi.advanceTimersByTime(10 * 60_000);
  // The clock is now at 8:00, and 23:59:59 is 16 hours less one second away. The periodic refresh
  // must therefore build the request anew, not repeat the 29 seconds.
  expect(gameCondition()?.start_ts).toMatchObject({ "@now": { "@lt": 16 * 3600 - 1 } });
});

test("a sport that comes before the shown one doesn't take its place", () => {
  answer("1");
  backend.push("1", { sport: { 2: { id: 2, order: 0 } } });
  // Sport 2 sorts first by its order 0, but the navigation value already holds football's id from
  // the first load.
  expect([counts()[0], prematch.selectedSportId]).toEqual([[2, 0], football]);
  backend.push("1", { sport: { [football]: null } });
  expect(prematch.selectedSportId).toBe(2);
  backend.push("1", { sport: { 3: { id: 3, order: -1 } } });
  // The navigation value still names football, which is gone. `followTab` then prefers the shown
  // sport 2 to the new first one.
  expect(prematch.selectedSportId).toBe(2);
});

test("a sport that the time filter hides is shown again when it is back", () => {
  answer("1");
  prematch.selectSport(tennis);
  prematch.selectTimeFilter(threeHours);
  answer("2", { sport: { [football]: (menu.sport as JsonObject)[football] } });
  // Football only stands in here: the navigation value keeps tennis, which is why tennis returns
  // with the third answer.
  expect(prematch.selectedSportId).toBe(football);
  prematch.selectTimeFilter(all);
  answer("3");
  expect(prematch.selectedSportId).toBe(tennis);
});

test("for flags that the backend can't apply, the app filters the games, then requests their menu", () => {
  answer("1");
  sent();
  filter.apply({ ...noFilter, hasVideo: true });
  // The first request has been replaced, so its answer must be ignored.
  prematch.selectTimeFilter(threeHours);
  // The newer lookup is answered first, so the late answer with game 1 would replace `[2]` if it
  // were still accepted.
  backend.answer("GET_ALL_PREMATCH_GAMES_2", { game: { 2: {}, 9: {} } });
  backend.answer("GET_ALL_PREMATCH_GAMES", { game: { 1: {}, 9: {} } });
  expect(gameCondition()?.id).toEqual({ "@in": [2] });
  expect(sent()).toEqual([
    "unsubscribe 1",
    "get GET_ALL_PREMATCH_GAMES",
    "get GET_ALL_PREMATCH_GAMES_2",
    "get SUBS_PREMATCH_SPORTS",
  ]);
  answer("2");
  backend.reconnect();
  // After a reconnect the ids are looked up again. Now just game 9 is there, which has no stream,
  // so no menu is requested and the sports are emptied.
  backend.answer("GET_ALL_PREMATCH_GAMES", { game: { 9: {} } });
  expect([prematch.status, counts()]).toEqual(["gameNotFound", []]);
});

test("the menu reloads when a new stream changes which games pass, and not for other streams", () => {
  filter.learn({ ...knowledge, hasVideoStream: () => false });
  filter.apply({ ...noFilter, hasVideo: true });
  backend.answer("GET_ALL_PREMATCH_GAMES", { game: { 1: {}, 9: {} } });
  expect(prematch.status).toBe("gameNotFound");
  sent();
  filter.learn(knowledge);
  // Game 1 passes now, so the passing ids go from none to `[1]`, and the menu is requested.
  backend.answer("GET_ALL_PREMATCH_GAMES", { game: { 1: {}, 9: {} } });
  // The copy is needed: with the same object, `onFilterChange` would stop before the passing ids
  // are compared. They are still `[1]`, so nothing is sent.
  filter.learn({ ...knowledge });
  expect(sent()).toEqual(["get GET_ALL_PREMATCH_GAMES", "get SUBS_PREMATCH_SPORTS_2"]);
});

test("an error can be retried, also after a timeout", () => {
  backend.refuse("SUBS_PREMATCH_SPORTS");
  expect(prematch.status).toBe("error");
  filter.apply({ ...noFilter, hasVideo: true });
  backend.refuse("GET_ALL_PREMATCH_GAMES");
  expect(prematch.status).toBe("error");
  prematch.reload();
  vi.advanceTimersByTime(15_000);
  expect(prematch.status).toBe("error");
  prematch.reload();
  // The request that timed out was never answered, so the retry carries the suffix.
  backend.answer("GET_ALL_PREMATCH_GAMES_2", { game: { 1: {} } });
  answer("1");
  expect(prematch.status).toBe("loaded");
});

test("e-sports have requests of their own, and no other sports", () => {
  sent();
  start("eSport");
  const sport = { [football]: { id: football }, [counterStrike]: { id: counterStrike } };
  answer("1", { sport }, "SUBS_PREMATCH_ESPORTS");
  // Football is in the answer but is dropped by `isEsport`.
  expect(prematch.sports.map(({ id }) => id)).toEqual([counterStrike]);
  prematch.selectTimeFilter(threeHours);
  prematch.selectTimeFilter(all);
  // The filtered request was still unanswered when `all` was selected, so there is no second
  // unsubscribe.
  expect(sent()).toEqual([
    "get SUBS_PREMATCH_ESPORTS",
    "unsubscribe 1",
    "get PREMATCH_ESPORTS_FILTER",
    "get SUBS_PREMATCH_ESPORTS",
  ]);
});
